/*
 * Drops balls onto planks, frame by frame, and checks where the balls end and what the contact
 * hooks were told. The fixture creates its objects inactive, fills in their components and
 * activates them last, so they enter the world complete. Run then passes frames, while the Toucher
 * on each object appends to the shared list `said`, which the tests compare.
 */
#include "physics/Physics.h"

#include "engine/core/Objects.h"
#include "physics/Body.h"
#include "physics/Collider.h"
#include "physics/Contact.h"

namespace
{
// Writes down what its object touches.
class Toucher final : public Component
{
public:
    bool destroysOther = false;

    void OnContact(const Contact& contact) override
    {
        said.push_back(Object()->Name() + " meets " + (contact.other ? contact.other->Name() : "nothing"));
        if (destroysOther)
            contact.other->Destroy();
    }
    void OnLeave(const Contact& contact) override
    {
        said.push_back(Object()->Name() + (contact.trigger ? " has passed " : " leaves ") + contact.other->Name());
    }
};

class Falling : public Objects
{
protected:
    static void SetUpTestSuite() { RegisterPhysics(); }

    static Ref<GameObject> Ball(Vec2 place, int turn = 0)
    {
        const auto ball = GameObject::Create("ball", {}, false);
        ball->Position(place);
        const auto collider = ball->Add<Collider>();
        collider->shape = ColliderShape::Circle;
        collider->radius = 0.5f;
        collider->turn = turn;
        ball->Add<Body>();
        ball->Add<Toucher>();
        ball->Active(true);
        return ball;
    }
    static Ref<GameObject> Plank(Vec2 place, bool trigger = false)
    {
        const auto plank = GameObject::Create("plank", {}, false);
        plank->Position(place);
        const auto collider = plank->Add<Collider>();
        collider->size = {4, 1};
        collider->trigger = trigger;
        plank->Add<Toucher>();
        plank->Active(true);
        return plank;
    }
    void Run(double seconds, double frame = 1 / 60.0)
    {
        // Sums of 1/60 are not exact, so the loop stops half a frame early rather than at the very
        // end: Run(1) makes 60 frames and Run(1, 0.05) makes 20.
        for (double time = 0; time < seconds - frame / 2; time += frame)
            Frame(frame);
    }
};
}

TEST_F(Falling, TakesTheSameWayAtAnyPace)
{
    const auto ball = Ball({0, 100});
    Run(1);
    const float fine = ball->Position().y;
    EXPECT_NEAR(fine, 100 - Physics::kGravity / 2, 0.1f);
    ball->Position({0, 100});
    // Moving the ball leaves it the speed of the first fall, which would spoil the comparison.
    ball->Get<Body>()->Velocity({});
    Run(1, 0.05);
    EXPECT_FLOAT_EQ(ball->Position().y, fine);
}

TEST_F(Falling, EndsOnAWallWhichIsToldToBoth)
{
    Plank({0, 0});
    const auto ball = Ball({0, 2}, -1);
    Run(2);
    // Half the plank's height of 1 plus the radius of 0.5 puts the resting centre at 1.
    EXPECT_NEAR(ball->Position().y, 1, 0.02f);
    // The order counts: the ball, with turn -1, is told before the plank.
    EXPECT_EQ(said, (std::vector<std::string>{"ball meets plank", "plank meets ball"}));
}

TEST_F(Falling, ToldSecondFindsWhatTheFirstHasDestroyedGone)
{
    Plank({0, 0});
    Ball({0, 1.2f}, -1)->Get<Toucher>()->destroysOther = true;
    Run(1);
    // The plank was destroyed in the ball's hook, so its own Toucher adds no line.
    EXPECT_EQ(said, std::vector<std::string>{"ball meets plank"});
}

TEST_F(Falling, GoesThroughATrigger)
{
    Plank({0, 0}, true);
    const auto ball = Ball({0, 2});
    Run(2);
    // A ball held up by the plank would stay near 1.
    EXPECT_LT(ball->Position().y, -5);
    EXPECT_EQ(std::ranges::count(said, "ball has passed plank"), 1);
}

TEST_F(Falling, StopsInAPause)
{
    const auto ball = Ball({0, 100});
    Run(0.5);
    Physics::Pause(true);
    const Vec2 place = ball->Position();
    const Vec2 speed = ball->Get<Body>()->Velocity();
    Run(1);
    EXPECT_EQ(ball->Position(), place);
    Physics::Pause(false);
    EXPECT_EQ(ball->Get<Body>()->Velocity(), speed);
}

TEST_F(Falling, IsPushedByAWallThatMoves)
{
    const auto ball = Ball({0, 0});
    ball->Get<Body>()->Gravity(0);
    const auto plank = Plank({-4, 0});
    for (int i = 0; i < 60; ++i)
    {
        plank->Position(plank->Position() + Vec2{0.05f, 0});
        Frame(1 / 60.0);
    }
    // The plank moves 60 * 0.05 = 3, from -4 to -1. Its right side is then at 1, which puts the
    // centre of a ball pushed ahead of it at about 1.5.
    EXPECT_GT(ball->Position().x, 1.4f);
}
