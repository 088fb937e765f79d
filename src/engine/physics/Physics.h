#pragma once

#include "core/Geometry.h"

class b2World;

// Lets bodies fall and tells who touches whom. Time moves in equal steps, so that the same moves always end the same.
class Physics
{
public:
    static constexpr float kStep = 1 / 60.0f; // seconds
    static constexpr float kGravity = 9.81f;  // units a second, each second

    // Everything stands still. Bodies keep their speed, and nothing touches anew when it goes on.
    static void Pause(bool value) { paused = value; }

    // The engine's own.
    static b2World& World();
    static void Frame();

private:
    static void Step(int stepsLeft);

    static inline bool paused = false;
    static inline float pending = 0; // game time that no step has covered yet
};

// Names its components for scenes and templates, and lets them take part in the frame.
void RegisterPhysics();
