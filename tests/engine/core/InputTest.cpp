#include "core/Input.h"

#include <gtest/gtest.h>

TEST(Input, AQuickTapIsSeenInOneFrameAndGoneInTheNext)
{
    Input::Push({.kind = InputKind::Down, .touch = 1, .at = {10, 10}});
    Input::Push({.kind = InputKind::Move, .touch = 1, .at = {14, 10}});
    Input::Push({.kind = InputKind::Up, .touch = 1, .at = {15, 10}});
    EXPECT_EQ(Input::Take().size(), 3u);
    ASSERT_EQ(Input::Touches().size(), 1u);
    EXPECT_TRUE(Input::Touches()[0].began && Input::Touches()[0].ended);
    EXPECT_EQ(Input::Touches()[0].movement, (Vec2{5, 0}));
    Input::Take();
    EXPECT_TRUE(Input::Touches().empty());
}

TEST(Input, TheWheelMovesTwoFingersApartForOneFrame)
{
    Input::PushWheel({100, 50}, 1);
    Input::Take();
    ASSERT_EQ(Input::Touches().size(), 2u);
    const Touch &a = Input::Touches()[0], &b = Input::Touches()[1];
    EXPECT_GT(Distance(a.at, b.at), Distance(a.at - a.movement, b.at - b.movement));
    EXPECT_EQ(Mix(a.at, b.at, 0.5f), (Vec2{100, 50}));
    Input::Take();
    EXPECT_TRUE(Input::Touches().empty());
}
