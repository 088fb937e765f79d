/*
 * Starts routines that wait in real seconds and then call a function, once or again and again. The
 * public methods pack the function into one of the two routines and start it on the behaviour.
 */
#include "foundation/MonoExtensions.h"

namespace
{
// Holds the function by value, since the routine goes on after its starter has returned.
Routine CallLater(std::function<void()> method, RealSeconds delay)
{
    co_await delay;
    if (method)
        method();
}

Routine CallAgainAndAgain(std::function<void()> method, RealSeconds first, RealSeconds repeat)
{
    co_await first;
    // Has no end of its own, not even with an empty function: the routine has to be stopped from
    // outside.
    for (;;)
    {
        if (method)
            method();
        co_await repeat;
    }
}
}

RoutineHandle MonoExtensions::InvokeSafe(Ref<Component> behavior, std::function<void()> method, float delayInSeconds)
{
    return behavior->StartRoutine(CallLater(std::move(method), RealSeconds{delayInSeconds}));
}

RoutineHandle MonoExtensions::InvokeRepeatingSafe(Ref<Component> behavior, std::function<void()> method,
                                                  RealSeconds waitForSecondsRealTime, RealSeconds waitForSecondRepeat)
{
    return behavior->StartRoutine(CallAgainAndAgain(std::move(method), waitForSecondsRealTime, waitForSecondRepeat));
}

RoutineHandle MonoExtensions::EverySecond(Component* behavior, std::function<void()> method)
{
    return InvokeRepeatingSafe(Ref<Component>(behavior), std::move(method), RealSeconds{0}, RealSeconds{1});
}
