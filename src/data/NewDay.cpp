#include "data/NewDay.h"

std::vector<NewDay::Call> NewDay::calls;

void NewDay::Add(Call call)
{
    if (std::ranges::find(calls, call) == calls.end())
        calls.push_back(call);
}

void NewDay::Begin()
{
    for (const Call call : calls)
        call();
}
