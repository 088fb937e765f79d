/*
 * Flies reward sprites through the EffectController of a running game, lets game time pass with
 * Play, and then checks two things: how many objects are still active under the effects object,
 * and how often the completion callback has run. The callbacks all add to the fixture's one
 * counter, so a test with several flights either resets it or expects the running total. The last
 * test needs no game and checks the arithmetic of the curves alone.
 */
#include "popups/AnimationController.h"
#include "popups/EffectController.h"
#include "popups/FlightPath.h"
#include "popups/RunningGame.h"
#include "scene/Templates.h"
#include "ui/Image.h"

namespace
{
class RewardFlights : public RunningGame
{
protected:
    static EffectController& Effects() { return *EffectController::Instance; }
    static int InTheAir()
    {
        int count = 0;
        // Goes by active children, so an object that stays under the parent but is switched off is
        // not in the air.
        for (const auto& child : Effects().Object()->Children())
            count += child->Active();
        return count;
    }
    void Fly(GiftMoveType type, int value = 0)
    {
        AnimationController::Instance->Move({.sprite = "ui/gem",
                                             .size = {},
                                             .colors = {},
                                             .start = {},
                                             .target = {3, 4},
                                             .onComplete = [this] { ++ended; }},
                                            type, value);
    }

    int ended = 0;
    const std::function<void()> end = [this] { ++ended; };
};
}

TEST_F(RewardFlights, TellOfTheFirstArrivalOnly)
{
    Effects().MoveObject("effects/flying-coin", {0, 0}, {1, 0}, 3, 0.5f, 0, end);
    EXPECT_EQ(InTheAir(), 3);
    Play(1);
    EXPECT_EQ(InTheAir(), 0);
    // Three coins share one callback, so a call for each arrival would make this 3.
    EXPECT_EQ(ended, 1);
}

TEST_F(RewardFlights, LandAtOnceWhereTheyBegin)
{
    // Start and target are the same point, so there is no distance to cover, yet the end must
    // still be reported.
    Effects().MoveObject("effects/flying-coin", {1, 1}, {1, 1}, 1, 0, 0, end);
    Play(0.1);
    EXPECT_EQ(ended, 1);
}

TEST_F(RewardFlights, EndQuietlyWithTheirObject)
{
    const auto thing = Templates::Create("effects/flying-coin", Effects().Object());
    Effects().FlyObject(thing, {}, {5, 5}, 1, 0, end);
    // The object goes while its flight is under way; three seconds later the callback must still
    // not have run.
    thing->Destroy();
    Play(3);
    EXPECT_EQ(ended, 0);
}

TEST_F(RewardFlights, SendSixCoinsButOneHeart)
{
    Effects().IncreaseCurrency({}, REWARD_TYPE::COIN, 500, end);
    // The amount doesn't set the number of sprites: 500 coins fly as six, 5 hearts as one.
    EXPECT_EQ(InTheAir(), 6);
    Play(4);
    EXPECT_EQ(ended, 1);
    Effects().IncreaseCurrency({}, REWARD_TYPE::HEART, 5, end);
    EXPECT_EQ(InTheAir(), 1);
    Play(4);
    EXPECT_EQ(ended, 2);
}

TEST_F(RewardFlights, EveryWayToFlyEndsOnce)
{
    for (const auto type :
         {GiftMoveType::Linear, GiftMoveType::Bezier, GiftMoveType::Multi_Bezier_Expand, GiftMoveType::Disappear,
          GiftMoveType::ZoomIn, GiftMoveType::FlyUp, GiftMoveType::Fade, GiftMoveType::Multi_Bezier_Appear,
          GiftMoveType::Multi_Bezier_Numerous, GiftMoveType::Multi_Bezier_Double, GiftMoveType::Bezier_Random})
    {
        ended = 0;
        Fly(type, 12);
        Play(5);
        EXPECT_EQ(ended, 1) << static_cast<int>(type);
        EXPECT_EQ(InTheAir(), 0) << static_cast<int>(type);
    }
    // The counter isn't reset here. It holds 1 from the loop's last pass, so a 1 afterwards means
    // that this type ran no callback at all.
    Fly(static_cast<GiftMoveType>(10));
    Play(5);
    EXPECT_EQ(ended, 1);
}

TEST_F(RewardFlights, AnIconThatFadedOutIsSeenAgain)
{
    Fly(GiftMoveType::Fade);
    Play(3);
    Fly(GiftMoveType::Linear);
    const auto icon = Effects().Object()->Find("move_Item");
    // No time passes after the second flight begins, so the icon has to be fully visible from its
    // first moment.
    EXPECT_TRUE(icon->Active());
    EXPECT_EQ(icon->Get<Image>()->Alpha(), 1);
}

TEST(FlightPath, BendsTowardsACorner)
{
    // A curve of 0 gives the plain midpoint; other values shift it towards a corner of the box
    // around both ends. For {2, 2} and 0.5 it goes from {1, 1} halfway to {0, 2}, which is {0.5,
    // 1.5}; with -0.5 it goes halfway to {2, 0}. The last case is a flat line, whose box has no
    // corner off the line, so the middle stays.
    const struct
    {
        Vec2 end;
        float curve;
        Vec2 middle;
    } cases[] = {{{2, 2}, -0.5f, {1.5f, 0.5f}},
                 {{2, 2}, 0.5f, {0.5f, 1.5f}},
                 {{2, 2}, 0, {1, 1}},
                 {{2, -2}, 0.5f, {1.5f, -0.5f}},
                 {{2, 0}, 0.5f, {1, 0}}};
    for (const auto& [end, curve, middle] : cases)
        EXPECT_EQ(FlightPath::Middle({}, end, curve), middle) << end.x << ' ' << end.y << ' ' << curve;
    // The path has to finish on the target itself, not on a sample just short of it.
    EXPECT_EQ(FlightPath::Through({}, {1, 2}, {3, 0}).back(), (Vec2{3, 0}));
}
