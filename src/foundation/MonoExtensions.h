#pragma once

#include "core/Component.h"

// Calls that come after some real time, for as long as the behaviour's object is active. Keep the handle to stop them.
class MonoExtensions
{
public:
    static RoutineHandle InvokeSafe(Ref<Component> behavior, std::function<void()> method, float delayInSeconds);

    // Most countdowns use it with a first wait of 0 and a repeat of 1 s.
    static RoutineHandle InvokeRepeatingSafe(Ref<Component> behavior, std::function<void()> method,
                                             RealSeconds waitForSecondsRealTime, RealSeconds waitForSecondRepeat);
};
