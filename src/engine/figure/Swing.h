#pragma once

#include "core/Geometry.h"

// Something that hangs from a joint and trails behind when that moves: hair, a cord.
class Swing
{
public:
    // Where the joint and the end of the hanging thing would be without swinging; gives its turn in degrees clockwise.
    float Follow(Vec2 joint, Vec2 end, float seconds);

private:
    Vec2 tip, speed;
    bool hangs = false;
};
