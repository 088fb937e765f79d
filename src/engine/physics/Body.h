#pragma once

#include "core/GameObject.h"
#include "core/Geometry.h"

class b2Body;

// Lets its object fall, roll and be pushed; the colliders on it and below it are its shape. A thing that is moved by
// code alone, yet should hear of what it touches, is a body without gravity.
class Body final : public Component
{
public:
    float mass = 1;
    float gravity = 1; // how much of it the body feels
    bool turns = true;

    void Gravity(float value);
    Vec2 Velocity() const; // units a second
    void Velocity(Vec2 value);
    void AddForce(Vec2 force); // for the next step

    void OnEnable() override;
    void OnDisable() override;

    // The engine's own.
    b2Body& Solid(); // made at its first use
    void Weigh();    // after a change of its shape
    void Read();     // where its object was put since the last step
    void Write();    // puts the object where the body is
    static const std::vector<Body*>& All() { return all; }

private:
    struct Stand
    {
        Vec2 position;
        float degrees = 0;
        bool operator==(const Stand&) const = default;
    };
    Stand ObjectStand() const;

    b2Body* solid = nullptr;
    Stand seen; // where the object was after the last step
    static inline std::vector<Body*> all;
};
FIELDS(Body, mass, gravity, turns)
