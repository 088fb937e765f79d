#pragma once

#include "core/Component.h"

// Calls that come after some real time, for as long as the behaviour's object is active. Keep the handle to stop them.
class MonoExtensions
{
public:
    static RoutineHandle InvokeSafe(Ref<Component> behavior, std::function<void()> method, float delayInSeconds);

    static RoutineHandle InvokeRepeatingSafe(Ref<Component> behavior, std::function<void()> method,
                                             RealSeconds waitForSecondsRealTime, RealSeconds waitForSecondRepeat);

    // From the next frame on once a second, as countdowns need it.
    static RoutineHandle EverySecond(Component* behavior, std::function<void()> method);
    template <class T>
    static RoutineHandle EverySecond(T* behavior, void (T::*method)())
    {
        return EverySecond(behavior, [behavior, method] { (behavior->*method)(); });
    }
};
