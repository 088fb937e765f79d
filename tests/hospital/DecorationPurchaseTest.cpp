#include "../map/RunningMap.h"
#include "draw/View.h"
#include "hospital/NewItem.h"
#include "hospital/SelectOptionController.h"
#include "map/BoxReward2020.h"
#include "map/MapChain.h"
#include "map/StarRewards.h"
#include "retention/AchievementController.h"

namespace
{
class Decorating : public RunningMap
{
protected:
    void Tap(const std::string& name)
    {
        game.Until([&] { return game.CanTap(name); }, 10);
        game.Tap(name);
    }
    void Choose(int item)
    {
        Tap("btnDevice");
        Tap("UIAchievement/book/construction/constructionList/decorations/item" + std::to_string(item));
        game.Until([this] { return game.CanTap(kBuild); }, 10);
    }
    static DataWorldmap& Map() { return DataManager::GetDataWorldmap(1); }
    static bool IsBuilt(int item) { return DataManager::GetItemDecorUnlock(1, item); }

    static constexpr const char* kBuild = "UISelectDecor/buttons/build";
};
}

TEST_F(Decorating, TheFirstCardBuildsTheFountain)
{
    OpenMap();
    Choose(1);
    game.Tap(kBuild); // all is saved from here on, whatever happens
    EXPECT_TRUE(IsBuilt(1));
    EXPECT_EQ(Map().TotalCard(), 0);
    EXPECT_EQ(DataManager::GetDataHospital(1).TotalStars(), 1);
    game.Back(); // not now
    Play(6);
    EXPECT_FALSE(SelectOptionController::IsOpen());
    EXPECT_EQ(Hospital().lstItemDeco.size(), 1U);
    EXPECT_EQ(Eye()._camera->Size(), 4.6f);
    EXPECT_TRUE(game.CanTap("btnPlay"));
}

TEST_F(Decorating, BringsThePresentOfAStar)
{
    DataManager::GetDataHospital(1).TotalStars(StarRewards::Goal(1, 1) - 1);
    OpenMap();
    Choose(1);
    game.Tap(kBuild);
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(BoxReward2020::Instance); }, 10));
    EXPECT_TRUE(game.Until([this] { return game.CanTap("goOn"); }, 10));
}

TEST_F(Decorating, WhatGreetsThePlayerWaitsUntilItIsBuilt)
{
    MapChain::Only({MapStep::CanAutoCheckRewardKey});
    Map().TotalKeys(5);
    Scenes::Open("MapHos1");
    Play(0.05);
    UIController::InitUIAchievement([](Ref<AchievementController> book)
                                    { book->SelectTab(AchievementController::kConstruction); });
    Tap("UIAchievement/book/construction/constructionList/decorations/item1");
    Play(4);
    EXPECT_FALSE(BoxReward2020::Instance);
    Tap(kBuild);
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(BoxReward2020::Instance); }, 10));
}

TEST_F(Decorating, WhoGoesBackKeepsHisCard)
{
    OpenMap();
    Choose(1);
    game.Back();
    Play(2);
    EXPECT_FALSE(IsBuilt(1));
    EXPECT_EQ(Map().TotalCard(), 1);
    EXPECT_FALSE(Hospital().currentObject);
    EXPECT_TRUE(game.CanTap("btnPlay"));

    Choose(1); // and may think again
    game.Tap(kBuild);
    EXPECT_TRUE(IsBuilt(1));
}

// Else the view would never arrive, and everything would stay blocked.
TEST_F(Decorating, BackWaitsWhileTheViewTravels)
{
    OpenMap();
    Tap("btnDevice");
    Tap("UIAchievement/book/construction/constructionList/decorations/item1");
    for (int i = 0; i < 30 && !SelectOptionController::IsOpen(); ++i)
    {
        game.Back();
        Play(0.1);
        EXPECT_FALSE(Interface().IsActivePopup(UIConstants::UIQuitGame));
    }
    ASSERT_TRUE(game.Until([this] { return game.CanTap(kBuild); }, 5));
    game.Back();
    Play(2);
    EXPECT_TRUE(game.CanTap("btnPlay"));
}

TEST_F(Decorating, NothingComesOverTheNextChoice)
{
    MapChain::Only({MapStep::CanAutoCheckShowNewItem, MapStep::CanAutoCheckRewardStarDecor,
                    MapStep::CanAutoCheckCompletedDecor, MapStep::CanAutoCheckFinishDecorHos});
    HireAll();
    SetLevel(41);
    OpenMap();
    Choose(1);
    game.Tap(kBuild);
    game.Until([this] { return game.CanTap("btnDevice"); }, 10);
    Choose(2);
    Play(3);
    EXPECT_TRUE(game.CanTap(kBuild));
    EXPECT_FALSE(AchievementController::Instance);
}

TEST_F(Decorating, WithoutCardsTheNextLevelIsOffered)
{
    SetLevel(2);
    HireAll();
    Map().TotalCard(0);
    OpenMap();
    Tap("btnDevice");
    Tap("UIAchievement/book/construction/constructionList/decorations/item1");
    Play(1);
    EXPECT_TRUE(Interface().IsActivePopup(UIConstants::UINeedMoreCard));
}

// A shortcut of the desktop may begin with it.
TEST_F(Decorating, NoKeyTurnsTheViewBackOnItsWay)
{
    OpenMap();
    Tap("btnDevice");
    Tap("UIAchievement/book/construction/constructionList/decorations/item1");
    Play(0.4);
    Input::Push({.kind = InputKind::Key, .key = Key::Control});
    ASSERT_TRUE(game.Until([this] { return game.CanTap(kBuild); }, 3));
    game.Tap(kBuild);
    EXPECT_TRUE(IsBuilt(1));
}

TEST_F(Decorating, SomethingNewIsSeenThoughTheButtonsAreStillOnTheirWay)
{
    SetLevel(5);
    OpenMap();
    Tap("btnDevice");
    Play(1);
    game.Back();
    ASSERT_TRUE(DecorateController::CheckShowNewItem({}));
    Play(1);
    const auto item = FindFirst<NewItem>();
    ASSERT_TRUE(item);
    EXPECT_GT(item->Object()->Position().x, -View::CanvasSize().x / (2 * View::kPixelsPerUnit));
}

TEST_F(Decorating, SomethingNewIsAnnouncedOnce)
{
    SetLevel(1);
    OpenMap();
    EXPECT_FALSE(DecorateController::CheckShowNewItem({})) << "at level 1";
    SetLevel(5);
    int goneOn = 0;
    EXPECT_TRUE(DecorateController::CheckShowNewItem([&] { ++goneOn; }));
    Play(4);
    EXPECT_EQ(goneOn, 1);
    EXPECT_FALSE(Interface().imgOverlay->Active());
    EXPECT_FALSE(DecorateController::CheckShowNewItem({})) << "again";
}
