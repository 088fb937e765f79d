#pragma once

// What a TestGame is played with, such as a slow tablet in the hands of a child.
struct TestDevice
{
    static inline double frameLength = 1.0 / 60; // seconds
    static inline int taps = 1;                  // at the same place, where one is meant
};
