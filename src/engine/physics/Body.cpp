/*
 * Ties a game object to a Box2D body that Solid makes at first use. Read carries a move made by
 * other code into the body, and Write carries the body's motion back to the object. Both compare
 * with or renew seen, the last stand on which the two agreed.
 */
#include "physics/Body.h"

#include "physics/Collider.h"
#include "physics/Convert.h"
#include "physics/Physics.h"

void Body::OnEnable()
{
    all.push_back(this);
    for (const auto& collider : Object()->GetAllBelow<Collider>())
        if (collider->Running())
            collider->Attach(*this);
}

void Body::OnDisable()
{
    std::erase(all, this);
    if (!solid)
        return;
    // Destroying the body frees its fixtures too, so the colliders have to let go of them first.
    for (const b2Fixture* fixture = solid->GetFixtureList(); fixture; fixture = fixture->GetNext())
        ColliderOf(*fixture).Forget();
    Physics::World().DestroyBody(std::exchange(solid, nullptr));
}

b2Body& Body::Solid()
{
    if (!solid)
    {
        b2BodyDef definition;
        definition.type = b2_dynamicBody;
        seen = ObjectStand();
        definition.position = ToSolid(seen.position);
        definition.angle = ToRadians(seen.degrees);
        definition.gravityScale = gravity;
        definition.fixedRotation = !turns;
        solid = Physics::World().CreateBody(&definition);
    }
    return *solid;
}

// Needs an existing body. Box2D works out mass and inertia from the shapes, and both are then
// scaled alike: a computed mass of 6 with a wanted mass of 3 halves the inertia. Without a mass
// there is nothing to divide by.
void Body::Weigh()
{
    solid->ResetMassData();
    b2MassData data;
    solid->GetMassData(&data);
    if (data.mass <= 0)
        return;
    data.I *= mass / data.mass;
    data.mass = mass;
    solid->SetMassData(&data);
}

void Body::Gravity(float value)
{
    gravity = value;
    Solid().SetGravityScale(value);
}

Vec2 Body::Velocity() const
{
    return solid ? FromSolid(solid->GetLinearVelocity()) : Vec2{};
}

void Body::Velocity(Vec2 value)
{
    Solid().SetLinearVelocity(ToSolid(value));
}

void Body::AddForce(Vec2 force)
{
    Solid().ApplyForceToCenter(ToSolid(force), true);
}

Body::Stand Body::ObjectStand() const
{
    return {Object()->Position(), DegreesOf(Object()->World())};
}

void Body::Read()
{
    const Stand now = ObjectStand();
    if (now == seen)
        return;
    Solid().SetTransform(ToSolid(now.position), ToRadians(now.degrees));
    solid->SetAwake(true);
    seen = now;
}

void Body::Write()
{
    if (!solid || !solid->IsAwake())
        return;
    const auto object = Object();
    const float above = object->Parent() ? DegreesOf(object->Parent()->World()) : 0;
    // Rotation is relative to the parent: a body at 90 degrees under a parent at 30 gives 60.
    object->Rotation(ToDegrees(solid->GetAngle()) - above);
    object->Position(FromSolid(solid->GetPosition()));
    // Read back from the object instead of the body, so that rounding in the conversions doesn't
    // look like a move to Read.
    seen = ObjectStand();
}
