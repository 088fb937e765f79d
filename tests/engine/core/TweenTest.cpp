/*
 * Tests tweens and sequences by stepping the clock by hand and reading the object's position,
 * rotation and scale, or the words that callbacks push to said. A tween takes its start value in
 * its first update, and its OnEnd runs when it finishes but not when it is killed or its object is
 * destroyed.
 */
#include "core/Tween.h"

#include "engine/core/Objects.h"

TEST_F(Objects, TweensWriteFirstInTheirFirstUpdateAndFinishOrDieAsTold)
{
    const auto coin = GameObject::Create("coin");
    int ended = 0;
    auto slide = SlideTo(coin, {10, 0}, 0.1f).Curve(Ease::Linear).OnEnd([&] { ++ended; });
    // Moved after the tween was made but before its first update. Halfway it stands at 2 + (10 -
    // 2) / 2 = 6; a start at 0 would give 5.
    coin->Position({2, 0});
    Frame(0.05);
    EXPECT_FLOAT_EQ(coin->Position().x, 6); // from where it stood when the tween began
    slide.Kill();
    Frame(0.05);
    EXPECT_FLOAT_EQ(coin->Position().x, 6);
    EXPECT_EQ(ended, 0);

    // Two loops back and forth go from 1 to 3 and back to 1, so finishing leaves the scale as it
    // was. The second Finish must not call OnEnd again.
    auto swell = ScaleTo(coin, 3, 5).Loops(2).BackAndForth().OnEnd([&] { ++ended; });
    swell.Finish();
    swell.Finish();
    EXPECT_FLOAT_EQ(coin->Scale().x, 1); // back where it began
    EXPECT_EQ(ended, 1);

    SlideTo(coin, {1, 1}, 1).OnEnd([&] { ++ended; });
    coin->Destroy();
    Frame(2);
    EXPECT_EQ(ended, 1);
}

namespace
{
std::function<void()> Say(std::string word)
{
    return [word] { said.push_back(word); };
}
}

TEST_F(Objects, ASequencePlaysItsStepsInOrder)
{
    const auto coin = GameObject::Create("coin");
    // The turn runs beside the slide and the pause follows the longer of them: landed at 0.1, ring
    // at 0.15, and the scale from there to 0.25. The three later frames end at 0.1001, 0.1502 and
    // 0.2502, just past these times.
    const auto order = Sequence()
                           .Then(SlideTo(coin, {10, 0}, 0.1f).Curve(Ease::Linear).OnEnd(Say("landed")))
                           .With(TurnTo(coin, 90, 0.05f))
                           .Pause(0.05f)
                           .Call(Say("ring"))
                           .Then(ScaleTo(coin, 2, 0.1f))
                           .Play(coin);
    Frame(0.05);
    EXPECT_FLOAT_EQ(coin->Position().x, 5);
    EXPECT_FLOAT_EQ(coin->Rotation(), 90);
    Frame(0.0501);
    EXPECT_EQ(Told(), "landed");
    Frame(0.0501);
    EXPECT_EQ(Told(), "ring");
    Frame(0.1);
    EXPECT_FLOAT_EQ(coin->Scale().x, 2);
    EXPECT_FALSE(order.Running());
}

TEST_F(Objects, ASequenceLoopsAndEndsInItsOwnCall)
{
    const auto hand = GameObject::Create("hand");
    Tween tapping;
    int taps = 0;
    // Holds tapping by reference, because the tween is assigned only after this is made. Killing
    // it here also drops the rest of the pass: the third tap is counted but its word is not said.
    const auto tap = [&]
    {
        if (++taps == 3)
            tapping.Kill();
    };
    tapping = Sequence().Then(SlideTo(hand, {1, 0}, 0.1f)).Call(tap).Call(Say("tap")).Play(hand).Loops(-1);
    for (int i = 0; i < 20; ++i)
        Frame(0.07);
    EXPECT_EQ(taps, 3);
    EXPECT_EQ(Told(), "tap tap");
}

TEST_F(Objects, ARunningTweenMayJoinASequenceWhileTweensMove)
{
    const auto coin = GameObject::Create("coin");
    const auto other = GameObject::Create("other");
    Tween late = SlideTo(coin, {1, 0}, 0.05f);
    // Changes the set of tweens in the middle of their update. The tween made after this one must
    // still get its turn in that frame, which "last" shows.
    SlideTo(other, {1, 0}, 0.05f).OnEnd([&] { Sequence().Then(late).Play(coin); });
    SlideToOffset(other, {1, 0}, 0.05f).OnEnd(Say("last"));
    Frame();
    EXPECT_EQ(Told(), "last");
}

TEST_F(Objects, ATweenOfSomethingGoneNeverRuns)
{
    const auto coin = GameObject::Create("coin");
    coin->Destroy();
    const auto count = TweenNumber(coin, 0, 1, 1, [](float) { said.push_back("wrote"); });
    Frame();
    EXPECT_FALSE(count.Running());
    EXPECT_EQ(Told(), "");
}
