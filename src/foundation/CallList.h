#pragma once

#include <algorithm>
#include <vector>

// Functions that features add, each once. They are called in the order in which they came.
template <class... Arguments>
class CallList
{
public:
    using Call = void (*)(Arguments...);

    void Add(Call call)
    {
        if (std::ranges::find(calls, call) == calls.end())
            calls.push_back(call);
    }
    void Tell(Arguments... arguments) const
    {
        for (const Call call : calls)
            call(arguments...);
    }

private:
    std::vector<Call> calls;
};
