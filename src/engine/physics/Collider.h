#pragma once

#include "core/GameObject.h"
#include "core/Geometry.h"

class Body;
class b2Body;
class b2Fixture;

enum class ColliderShape
{
    Box,
    Circle
};
ENUM_NAMES(ColliderShape, Box, Circle)

// Where its object can be touched by others. One that belongs to no body is a wall, which follows its object and
// pushes what is in its way. Lengths are in the object's own measure, so on a canvas in pixels.
class Collider final : public Component
{
public:
    ColliderShape shape = ColliderShape::Box;
    Vec2 size;            // 0 0: the object's rectangle
    float radius = 0;     // 0: half the object's width
    bool trigger = false; // is passed through
    float friction = 0.1f, bounce = 0;
    int turn = 0; // of two that touch, the one with the lower number hears of it first

    void Radius(float value);
    bool IsTouched() const; // by a body, now

    void OnEnable() override;
    void OnDisable() override;

    // The engine's own.
    void Attach(Body& body);
    void Forget() { fixture = nullptr; } // its body is gone
    void Follow(int stepsLeft);
    static const std::vector<Collider*>& All() { return all; }

private:
    void Shape(b2Body& solid);
    void Unshape();

    Ref<Body> body;
    b2Body* wall = nullptr; // where there is no body
    b2Fixture* fixture = nullptr;
    static inline std::vector<Collider*> all;
};
FIELDS(Collider, shape, size, radius, trigger, friction, bounce, turn)
