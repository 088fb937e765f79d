/*
 * Turns vectors, angles and fixtures between the engine's types and Box2D's, number for number
 * where it is a vector.
 */
#pragma once

#include "core/Geometry.h"

#include <box2d/box2d.h>

#include <numbers>

// Between the engine's measures and those of Box2D, whose lengths are units, too.
class Collider;

inline b2Vec2 ToSolid(Vec2 v)
{
    return {v.x, v.y};
}

inline Vec2 FromSolid(b2Vec2 v)
{
    return {v.x, v.y};
}

inline float ToRadians(float degrees)
{
    return degrees * std::numbers::pi_v<float> / 180;
}

inline float ToDegrees(float radians)
{
    return radians * 180 / std::numbers::pi_v<float>;
}

inline float DegreesOf(const Affine& place)
{
    return ToDegrees(std::atan2(place.b, place.a));
}

// Relies on the fixture's user data holding the address of a living Collider, since the pointer is
// followed unchecked.
inline Collider& ColliderOf(const b2Fixture& fixture)
{
    return *reinterpret_cast<Collider*>(const_cast<b2Fixture&>(fixture).GetUserData().pointer);
}
