/*
 * Tests when routines and delayed calls run and what ends them. Walker's coroutines push a word to
 * said at their steps; a test starts them with StartRoutine, moves the clock with Frame and
 * compares the words that Told gives. Told empties the list as well, so a comparison covers just
 * what was said since the one before.
 */
#include "core/Log.h"

#include "engine/core/Objects.h"

namespace
{
class Level : public Component
{
};

class Walker : public Component
{
public:
    Routine Walk()
    {
        said.push_back("start");
        // Even a wait of no length lasts until the next frame.
        co_await Seconds{0};
        said.push_back("step");
        // A condition that holds from the start costs a frame too, so "step" and "arrive" fall in
        // different frames.
        const Until always([] { return true; });
        co_await always;
        said.push_back("arrive");
        // This wait ends within the running frame, which is why "arrive" and "end" are told
        // together.
        co_await EndOfFrame{};
        said.push_back("end");
    }

    // StopAll stops the calling routine too, but that one runs on to its next co_await and so can
    // still start its successor. Restart(1) says run1 and run0 at once; over1 is never said.
    Routine Restart(int times)
    {
        said.push_back("run" + std::to_string(times));
        if (times > 0)
        {
            StopAll();
            StartRoutine(Restart(times - 1));
        }
        co_await NextFrame{};
        said.push_back("over" + std::to_string(times));
    }

    // The Ref is a parameter by value, so the coroutine keeps its own across the wait. With an
    // empty one the step fails in the next frame and not at the start.
    Routine EndOther(Ref<GameObject> other)
    {
        co_await NextFrame{};
        other->Destroy();
        said.push_back("ended");
    }

    // As a popup does that begins the next level.
    Routine BeginAnew()
    {
        FindFirst<Level>()->Object()->Destroy();
        const Until gone([] { return !FindFirst<Level>(); });
        co_await gone;
        // Ends this routine, since its object is now inactive, yet the current step runs on to the
        // next co_await. The new level is made in that remainder.
        Object()->Active(false);
        GameObject::Create("level")->Add<Level>();
        co_await NextFrame{};
        said.push_back("never");
    }

    // The wait for a handle is over when that routine has ended, even if it was stopped halfway.
    Routine Follow(RoutineHandle other)
    {
        co_await other;
        said.push_back("followed");
        Object()->Destroy();
        said.push_back("still here");
        co_await NextFrame{};
        said.push_back("never");
    }
};
}

TEST_F(Objects, ARoutineStartsAtOnceAndNoWaitEndsInItsOwnFrame)
{
    const auto walker = GameObject::Create("walker")->Add<Walker>();
    walker->StartRoutine(walker->Walk());
    EXPECT_EQ(Told(), "start");
    Frame();
    EXPECT_EQ(Told(), "step");
    Frame();
    EXPECT_EQ(Told(), "arrive end");
}

TEST_F(Objects, ARoutineThatStopsAllAndStartsAnewRunsOnce)
{
    const auto walker = GameObject::Create("walker")->Add<Walker>();
    walker->StartRoutine(walker->Restart(1));
    Frame();
    EXPECT_EQ(Told(), "run1 run0 over0");
}

TEST_F(Objects, RoutinesEndWithTheirObjectAndOneThatEndsItselfFinishesItsStep)
{
    const auto walker = GameObject::Create("walker")->Add<Walker>();
    const auto other = GameObject::Create("other")->Add<Walker>();
    const auto walk = other->StartRoutine(walker->Walk()); // walker's function, started on another
    walker->StartRoutine(walker->Follow(walk));
    // A routine belongs to the component on which StartRoutine was called. So walk ends with
    // other, although its function is that of walker, which stays active.
    other->Object()->Active(false);
    EXPECT_FALSE(walk.Running());
    Frame();
    EXPECT_EQ(Told(), "start followed still here");
    Frame();
    EXPECT_EQ(Told(), "");
    EXPECT_FALSE(walker);
}

TEST_F(Objects, AHiddenPopupsRoutineStillOpensTheNextLevelOnce)
{
    GameObject::Create("level")->Add<Level>();
    const auto popup = GameObject::Create("popup")->Add<Walker>();
    popup->StartRoutine(popup->BeginAnew());
    // More frames than the popup needs, so that a second run would show as another Level.
    for (int i = 0; i < 4; ++i)
        Frame();
    EXPECT_EQ(World::FindAll<Level>().size(), 1u);
    EXPECT_EQ(Told(), "");
}

TEST_F(Objects, DelayedCallsGoByNameAndReachInactiveObjects)
{
    const auto clock = GameObject::Create("clock")->Add<Walker>();
    clock->Repeat("tick", 0.1, 0.1, [] { said.push_back("tick"); });
    clock->Later("ring", 0.15, [] { said.push_back("ring"); });
    clock->Object()->Active(false);
    // The clock reads 0.0501, 0.1002, 0.1503, 0.2004 and 0.2505: tick is due in the second frame,
    // ring in the third and tick again in the fourth. The small excess keeps rounding from moving
    // a call to the next frame.
    for (int i = 0; i < 5; ++i)
        Frame(0.0501);
    EXPECT_EQ(Told(), "tick ring tick");
    EXPECT_FALSE(clock->IsPending("ring"));
    clock->Cancel("tick");
    Frame(0.1);
    EXPECT_EQ(Told(), "");

    clock->Later("late", 1, [] { said.push_back("late"); });
    Frame(3600); // the computer slept, but nobody played
    Frame();
    EXPECT_EQ(Told(), "");
}

TEST_F(Objects, ADelayedCallMayCancelAnotherThatIsDue)
{
    const auto clock = GameObject::Create("clock")->Add<Walker>();
    // Both calls are due in the same frame. The first takes away the second and books another
    // under its name, which must wait for the next frame even with a delay of 0.
    clock->Later("first", 0.01,
                 [&]
                 {
                     clock->Cancel("second");
                     clock->Later("second", 0, [] { said.push_back("anew"); });
                 });
    clock->Later("second", 0.01, [] { said.push_back("second"); });
    Frame();
    EXPECT_EQ(Told(), "");
    EXPECT_TRUE(clock->IsPending("second"));
    // The call booked earlier still runs in the frame in which the object goes.
    clock->Object()->DestroyAfter(0);
    Frame();
    EXPECT_EQ(Told(), "anew");
    EXPECT_FALSE(clock);
}

TEST_F(Objects, ARoutineMayEndAnotherInTheSameFrame)
{
    const auto walker = GameObject::Create("walker")->Add<Walker>();
    const auto other = GameObject::Create("other")->Add<Walker>();
    // Walker's routine was started first and so resumes first: other is gone before its Walk can
    // say "step".
    walker->StartRoutine(walker->EndOther(other->Object()));
    other->StartRoutine(other->Walk());
    Told();
    Frame();
    EXPECT_EQ(Told(), "ended");
}

TEST_F(Objects, AFailedStepEndsOnlyItsRoutine)
{
    std::vector<std::string> errors;
    Log::Listen([&](LogLevel, const std::string& text) { errors.push_back(text); });
    const auto walker = GameObject::Create("clumsy")->Add<Walker>();
    const auto falling = walker->StartRoutine(walker->EndOther({}));
    const auto walking = walker->StartRoutine(walker->Walk());
    Frame();
    EXPECT_FALSE(falling.Running());
    EXPECT_TRUE(walking.Running());
    ASSERT_EQ(errors.size(), 1u);
    EXPECT_EQ(errors[0].find("clumsy"), 0u) << errors[0];
    Log::Listen(nullptr);
}
