#pragma once

#include <vector>

// What the features do when the player's next day begins, in the order in which their folders were registered.
class NewDay
{
public:
    using Call = void (*)();

    static void Add(Call call);
    static void Begin();

private:
    static std::vector<Call> calls;
};
