/*
 * Gives an object a Box2D fixture, on the enabled Body that GetAbove finds or else on a kinematic
 * body of its own, the wall. Shape builds the fixture and Unshape removes it. Follow moves a wall
 * by velocity, so that it pushes what it meets.
 */
#include "physics/Collider.h"

#include "physics/Body.h"
#include "physics/Convert.h"
#include "physics/Physics.h"

namespace
{
constexpr float kThinnest = 0.001f; // units; Box2D takes no flat shape
constexpr float kFarthest = 1;      // units in a step: what goes farther was put there and pushes nothing

}

void Collider::OnEnable()
{
    all.push_back(this);
    if (const auto above = Object()->GetAbove<Body>(); above && above->Enabled())
        return Attach(*above);
    b2BodyDef definition;
    definition.type = b2_kinematicBody;
    definition.position = ToSolid(Object()->Position());
    definition.angle = ToRadians(DegreesOf(Object()->World()));
    wall = Physics::World().CreateBody(&definition);
    Shape(*wall);
}

void Collider::OnDisable()
{
    std::erase(all, this);
    // The fixture goes first, because destroying the wall would free it and leave the pointer
    // dangling.
    Unshape();
    if (wall)
        Physics::World().DestroyBody(std::exchange(wall, nullptr));
    body = {};
}

// Both the body's OnEnable and the collider's own may come here; whichever is second finds the
// fixture and does nothing.
void Collider::Attach(Body& newBody)
{
    if (fixture)
        return;
    body = Ref<Body>(&newBody);
    Shape(newBody.Solid());
    newBody.Weigh();
}

void Collider::Shape(b2Body& solid)
{
    const Vec2 scale = Object()->WorldScale();
    const Rect area = Object()->LocalRect();
    // SetAsBox takes half the extents: a width of 4 at scale 2 gives 4. A size of zero means the
    // object's own area.
    const Vec2 box = (size == Vec2{} ? area.size : size) * scale * 0.5f;
    const b2Vec2 middle = solid.GetLocalPoint(ToSolid(Object()->ToWorld(area.Middle())));

    b2PolygonShape corners;
    corners.SetAsBox(std::max(kThinnest, std::abs(box.x)), std::max(kThinnest, std::abs(box.y)), middle,
                     ToRadians(DegreesOf(Object()->World())) - solid.GetAngle());
    b2CircleShape circle;
    circle.m_p = middle;
    // Without a radius it is half the width. Only the horizontal scale counts, and a mirrored one
    // is made positive.
    circle.m_radius = std::max(kThinnest, (radius > 0 ? radius : area.size.x / 2) * std::abs(scale.x));

    b2FixtureDef definition;
    definition.shape = shape == ColliderShape::Circle ? static_cast<const b2Shape*>(&circle) : &corners;
    definition.isSensor = trigger;
    definition.friction = friction;
    definition.restitution = bounce;
    definition.density = 1; // the body sets its weight itself
    definition.userData.pointer = reinterpret_cast<std::uintptr_t>(this);
    // Box2D copies the shape, so the local ones may go.
    fixture = solid.CreateFixture(&definition);
}

void Collider::Unshape()
{
    if (fixture)
        fixture->GetBody()->DestroyFixture(std::exchange(fixture, nullptr));
}

void Collider::Radius(float value)
{
    radius = value;
    if (!fixture)
        return;
    // Fetched before Unshape, which clears the fixture that leads to it.
    b2Body& solid = *fixture->GetBody();
    Unshape();
    Shape(solid);
    if (body)
        body->Weigh();
}

bool Collider::IsTouched() const
{
    // The list holds the contacts of the whole body, including those of other colliders and those
    // whose bounds merely overlap, hence both checks.
    for (const b2ContactEdge* edge = fixture ? fixture->GetBody()->GetContactList() : nullptr; edge; edge = edge->next)
    {
        const b2Contact& contact = *edge->contact;
        if (contact.IsTouching() && (contact.GetFixtureA() == fixture || contact.GetFixtureB() == fixture))
            return true;
    }
    return false;
}

// Spreads the remaining way evenly over the steps left, which must be more than zero. With 2 steps
// left, a way of 1 becomes a velocity, while a way of 3 is a jump.
void Collider::Follow(int stepsLeft)
{
    if (!wall)
        return;
    const b2Vec2 way = ToSolid(Object()->Position()) - wall->GetPosition();
    const float angle = ToRadians(DegreesOf(Object()->World()));
    // Takes the shorter turn: from 350 to 10 degrees it is 20 forward, not 340 back.
    const float turned = std::remainder(angle - wall->GetAngle(), 2 * b2_pi);
    const float time = Physics::kStep * static_cast<float>(stepsLeft);
    if (way.Length() > kFarthest * static_cast<float>(stepsLeft))
    {
        wall->SetTransform(ToSolid(Object()->Position()), angle);
        wall->SetLinearVelocity({0, 0});
        return;
    }
    wall->SetLinearVelocity((1 / time) * way);
    wall->SetAngularVelocity(turned / time);
}
