#include "effects/EFPopupBtn.h"
#include "effects/LightUI.h"
#include "effects/ScrollAnimController.h"
#include "gallery/PresentSample.h"
#include "popups/RunningGame.h"
#include "scene/Scenes.h"

#include <gtest/gtest.h>

namespace
{
class Effects : public RunningGame
{
protected:
    Effects()
    {
        Scenes::Open("effects").Allow();
        game.Seconds(1);
    }
};
}

TEST_F(Effects, PartsOfAPopupComeBackToTheirPlacesHoweverOftenAShowingIsCutShort)
{
    const auto effect = FindFirst<EFPopupBtn>();
    const auto window = effect->Object();
    const auto button = window->Find("goOn");
    game.Seconds(3);
    const Vec2 place = button->LocalPosition();
    for (int i = 0; i < 10; ++i)
    {
        window->Active(false);
        window->Active(true);
        game.Seconds(0.07 * i);
    }
    game.Seconds(3);
    EXPECT_EQ(button->LocalPosition(), place);
    EXPECT_EQ(button->Scale(), Vec2(1, 1));
    EXPECT_EQ(window->Scale(), Vec2(1, 1));
}

TEST_F(Effects, APresentIsOpenedByOneTapOnceItHasLanded)
{
    const auto present = FindFirst<PresentSample>();
    EXPECT_EQ(present->Parent->Scale(), Vec2(0, 0));
    EXPECT_FALSE(present->btn_Countinue->Interactable());
    game.Tap("box");
    game.Seconds(2);
    EXPECT_EQ(present->Parent->Scale(), Vec2(1, 1));
    EXPECT_TRUE(present->confetti->Active());
    EXPECT_EQ(present->animBoxReward->Current(), "idle-open");
}

TEST_F(Effects, LightSweepsOnUntilItIsToldToStop)
{
    const auto light = FindFirst<LightUI>();
    const auto shine = light->Get<Shine>();
    const auto moves = [shine] { return shine->location > 0 && shine->location < 1; };
    ASSERT_TRUE(game.Until(moves, 9));
    ASSERT_TRUE(game.Until([&] { return !moves(); }, 9));
    ASSERT_TRUE(game.Until(moves, 9));
    light->Set_TypeAnim(TypeAnim::None);
    ASSERT_TRUE(game.Until([&] { return !light->isActive; }, 9)); // at the end of this sweep
    EXPECT_FALSE(game.Until([&] { return light->isActive; }, 20));
}

TEST_F(Effects, ARowPopsInEachTimeItComesIntoViewAndNotWhileItStaysThere)
{
    const auto row = GameObject::Create("row");
    const auto item = row->Add<ScrollItem>();
    item->holder = GameObject::Create("holder", row);
    item->Set(true, true);
    const auto popsIn = [&](bool overlapping, bool inside)
    {
        item->Move(overlapping, inside);
        game.Frames(2);
        const bool small = item->holder->Scale().x < 0.9f;
        game.Seconds(1);
        return small;
    };
    EXPECT_FALSE(popsIn(false, true)); // a small push over the edge and back
    EXPECT_FALSE(popsIn(true, true));
    EXPECT_FALSE(popsIn(false, false));
    EXPECT_TRUE(popsIn(true, false));
    EXPECT_FALSE(popsIn(true, true));
}

TEST_F(Effects, HospitalsPopInAsTheListIsDragged)
{
    UIController::InitUIMapNavigation();
    game.Seconds(2);
    const auto items = World::FindAll<ScrollItem>();
    ASSERT_FALSE(items.empty());
    game.Drag("UIMapNavigation/view", {-9, 0});
    const auto isSmall = [](const Ref<ScrollItem>& item) { return item->holder->Scale().x < 0.9f; };
    EXPECT_TRUE(game.Until([&] { return std::ranges::any_of(items, isSmall); }, 3));
    game.Seconds(3);
    EXPECT_TRUE(std::ranges::none_of(items, isSmall));
}
