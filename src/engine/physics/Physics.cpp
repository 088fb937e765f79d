/*
 * Moves the Box2D world on by the time of each frame and tells components whom their objects
 * touch. A step runs OnStep first, then lets colliders follow and bodies be read, solves, writes
 * the bodies back and tells the touches last. The listener only notes touches while Box2D is at
 * work, because the world can't be changed inside its callbacks.
 */
#include "physics/Physics.h"

#include "core/Clocks.h"
#include "core/Lifecycle.h"
#include "core/World.h"
#include "physics/Body.h"
#include "physics/Collider.h"
#include "physics/Contact.h"
#include "physics/Convert.h"

namespace
{
// What began or ended in a step, kept until it is over: rules may then destroy whatever they like.
class Touches final : public b2ContactListener
{
public:
    void BeginContact(b2Contact* contact) override { Note(*contact, true); }
    void EndContact(b2Contact* contact) override { Note(*contact, false); }
    void Tell();

private:
    struct Touch
    {
        Ref<Collider> first, second;
        bool begins;
    };

    void Note(b2Contact& contact, bool begins)
    {
        Collider *first = &ColliderOf(*contact.GetFixtureA()), *second = &ColliderOf(*contact.GetFixtureB());
        // With equal turns the order in which Box2D names the two fixtures stays.
        if (second->turn < first->turn)
            std::swap(first, second);
        touches.push_back({Ref<Collider>(first), Ref<Collider>(second), begins});
    }
    static void Tell(GameObject& object, const Touch& touch, const Ref<GameObject>& other);

    std::vector<Touch> touches;
};

void Touches::Tell()
{
    // The list is emptied before rules run, so what they cause to be noted waits for the next
    // telling and doesn't grow the list being walked.
    for (const Touch& touch : std::exchange(touches, {}))
    {
        if (!touch.first || !touch.second || !touch.first->Running() || !touch.second->Running())
            continue;
        const auto first = touch.first->Object(), second = touch.second->Object();
        Tell(*first, touch, second);
        // What the first object's components did may have destroyed the second.
        if (second)
            Tell(*second, touch, first);
    }
}

void Touches::Tell(GameObject& object, const Touch& touch, const Ref<GameObject>& other)
{
    const Contact contact{other, touch.first->trigger || touch.second->trigger};
    for (const auto& component : object.GetAll<Component>())
        if (component && component->Running())
            Lifecycle::Guard(*component,
                             [&] { touch.begins ? component->OnContact(contact) : component->OnLeave(contact); });
}

struct Ground
{
    // Stands before the world, so that it is destroyed after the world that points to it.
    Touches touches;
    b2World world{{0, -Physics::kGravity}};

    Ground() { world.SetContactListener(&touches); }
};

Ground& TheGround()
{
    static Ground ground;
    return ground;
}
}

b2World& Physics::World()
{
    return TheGround().world;
}

void Physics::Frame()
{
    if (paused || (Body::All().empty() && Collider::All().empty()))
    {
        // Time that passes while paused is dropped, or it would be caught up in a burst of steps
        // afterwards.
        pending = 0;
        return;
    }
    pending += Clocks::FrameTime();
    // Half a step early or late, so that a screen with the same pace gets one step for each of its frames.
    const int steps = static_cast<int>(std::lround(pending / kStep));
    // May go below zero: 0.03 s is 1.8 steps, so 2 are made and about -0.0033 s is left for the
    // next frame to make good.
    pending -= static_cast<float>(steps) * kStep;
    // The count includes the step at hand: of three steps, Follow hears 3, 2 and 1.
    for (int left = steps; left > 0; --left)
        Step(left);
}

void Physics::Step(int stepsLeft)
{
    constexpr int kSpeedRounds = 8, kPlaceRounds = 3;
    Lifecycle::ForEach(kOnStep, [](Component& component) { component.OnStep(); });
    for (Collider* const collider : Collider::All())
        collider->Follow(stepsLeft);
    for (Body* const body : Body::All())
        body->Read();
    World().Step(kStep, kSpeedRounds, kPlaceRounds);
    for (Body* const body : Body::All())
        body->Write();
    TheGround().touches.Tell();
}

void RegisterPhysics()
{
    ComponentTypes::Add<Body>("Body");
    ComponentTypes::Add<Collider>("Collider");
    ::World::AddStep(Phase::Physics, Physics::Frame);
}
