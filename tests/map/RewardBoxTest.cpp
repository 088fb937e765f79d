/*
 * Checks the rewards for stars and keys and the box that shows them. The reward is booked first
 * and the box merely presents it, so tests compare coins, gems and keys before the box has opened
 * and again after it has closed. The fixture limits the chain to the two reward steps. BoxOpens()
 * and BoxCloses() wait for the box's instance, since it comes and goes with a delay.
 */
#include "RunningMap.h"
#include "core/Clocks.h"
#include "data/Boosters.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableRewardConfig.h"
#include "map/BoxReward2020.h"
#include "map/InfoStar.h"
#include "map/KeyBox.h"
#include "map/ProgressDecoController.h"
#include "map/StarRewards.h"
#include "popups/TopbarManager.h"
#include "storage/Preferences.h"

#include <set>

namespace
{
class RewardBox : public RunningMap
{
protected:
    RewardBox() { MapChain::Only({MapStep::CanAutoCheckRewardKey, MapStep::CanAutoCheckRewardStarDecor}); }

    static DataWorldmap& World() { return DataManager::GetDataWorldmap(1); }
    static DataHospital& Ward() { return DataManager::GetDataHospital(1); }
    static int Coins() { return DataManager::GetWorldmapCoin(1); }
    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }
    bool BoxOpens()
    {
        return game.Until([] { return static_cast<bool>(BoxReward2020::Instance); }, 5);
    }
    bool BoxCloses()
    {
        // The button can be tapped only after the box has opened, so this also waits for the
        // opening. If it doesn't appear, nothing is tapped and the result is false.
        return game.Until([this] { return game.CanTap("BoxReward/goOn"); }, 5) &&
               (game.Tap("BoxReward/goOn"), game.Until([] { return !BoxReward2020::Instance; }, 5));
    }
};
}

TEST_F(RewardBox, StarsPayEachRewardOnceAndTheHighestFirst)
{
    const int before = Coins();
    Ward().TotalStars(9);
    EXPECT_FALSE(StarRewards::Take(1));
    Ward().TotalStars(30);
    // With 30 stars the three rewards are due together and come one a call, from rank 3 down.
    // Their sum is 2300 coins.
    EXPECT_EQ(StarRewards::Take(1)->rank, 3);
    EXPECT_EQ(StarRewards::Take(1)->rank, 2);
    EXPECT_EQ(StarRewards::Take(1)->rank, 1);
    EXPECT_FALSE(StarRewards::Take(1));
    EXPECT_EQ(Coins() - before, 1250 + 650 + 400);
}

// Whenever the game is killed, its save holds the reward together with its mark, or neither.
TEST_F(RewardBox, WhatIsMarkedIsPaidInTheSameFrame)
{
    OpenMap();
    Ward().TotalStars(10);
    const int coins = Coins();
    TopbarManager::Instance->topbarMapController->UpdateStars(true);
    // No time is played between the update and these checks, so mark and coins must both be set by
    // the call itself.
    EXPECT_EQ(Ward().CompleteStar1(), 1);
    EXPECT_EQ(Coins(), coins + 400);
    ASSERT_TRUE(BoxOpens());
    ASSERT_TRUE(game.Until([this] { return game.CanTap("BoxReward/goOn"); }, 5));
    EXPECT_FALSE(game.CanTap("gems")); // the store would open below it
    ASSERT_TRUE(BoxCloses());
    EXPECT_TRUE(game.Until([this] { return game.CanTap("gems"); }, 5));
    EXPECT_EQ(Coins(), coins + 400);

    // A box costs 5 keys, so 1 of the 6 stays.
    World().TotalKeys(6);
    const int afterStars = Coins(), gems = Gems();
    int steps = 0;
    const auto ask = [&] { TopbarManager::Instance->topbarMapController->CheckShowRewardKey([&] { ++steps; }); };
    ask();
    EXPECT_EQ(World().TotalKeys(), 1);
    EXPECT_EQ(Coins(), afterStars + 400); // the first box is always the same
    EXPECT_EQ(Gems(), gems + 5);
    ASSERT_TRUE(BoxOpens());
    World().TotalKeys(20);
    // Nothing is taken while a box is open, though 20 keys would pay for more. The call goes on at
    // once, which makes steps 1; the first call's step follows when its box closes.
    ask(); // a box is open
    EXPECT_EQ(World().TotalKeys(), 20);
    EXPECT_EQ(steps, 1);
    ASSERT_TRUE(BoxCloses());
    EXPECT_EQ(steps, 2);
    EXPECT_FALSE(Interface().imgOverlay->Active());
}

TEST_F(RewardBox, LeavingTheMapBeforeTheBoxIsThereLosesNothing)
{
    World().TotalKeys(5);
    OpenMap();
    EXPECT_TRUE(Interface().imgOverlay->Active());
    // The keys are gone as soon as the map opens, before the box is there. The second OpenMap()
    // must also remove the overlay that was waiting for it.
    EXPECT_EQ(World().TotalKeys(), 0);
    OpenMap();
    EXPECT_FALSE(Interface().imgOverlay->Active());
    EXPECT_FALSE(BoxReward2020::Instance);
}

TEST_F(RewardBox, KeysBuyEveryKindOfBoosterInTime)
{
    DataManager::GetDataWorldmap(1).Level(200);
    std::set<REWARD_TYPE> found;
    // The contents are drawn at random, so many boxes are needed until each kind has turned up.
    // PATIENCE is left out of the expected set.
    for (int box = 0; box < 2000; ++box)
        for (const GameRewardItem& gift : KeyBox::Take())
            found.insert(gift.type);
    std::set all{REWARD_TYPE::COIN, REWARD_TYPE::GEM};
    for (const Booster& booster : Boosters::All())
        if (booster.reward != REWARD_TYPE::PATIENCE)
            all.insert(booster.reward);
    EXPECT_EQ(found, all);
}

TEST_F(RewardBox, KeysBuyOnlyWhatThePlayerCanUse)
{
    // Puts the fixed first box behind, so that the contents come from the table.
    Preferences::SetString("FirstTimeClaimGift", "OK");
    auto& bundles = GameConfigManager::Instance->tableRewardConfig.KeyReward;
    for (const auto& [level, known] : {std::pair{1, 0}, {5, 2}, {30, 4}})
    {
        SetLevel(level);
        // bundles refers to the table itself, so this replaces what Take() can draw. Four boosters
        // are promised, but at level 1 none is known and at level 5 two.
        bundles = {{.Random = "", .Coin = 10, .Gem = 0, .Boost = 4}}; // no other to choose from
        std::set<REWARD_TYPE> boosters;
        const auto gifts = KeyBox::Take();
        for (const auto& gift : gifts)
            if (gift.type != REWARD_TYPE::COIN)
                boosters.insert(gift.type);
        EXPECT_EQ(static_cast<int>(boosters.size()), known) << level;
        // One gift of coins and one for each booster, so no booster comes twice.
        EXPECT_EQ(gifts.size(), boosters.size() + 1) << level;
    }
}

TEST_F(RewardBox, ABoxWithNothingInItClosesAtTheTap)
{
    OpenMap();
    int steps = 0;
    UIController::InitUILostHeart(); // the box lies over whatever is open
    Play(1);
    UIController::InitRewardBoxDecor(1, {}, {}, true, [&] { ++steps; });
    ASSERT_TRUE(BoxCloses());
    EXPECT_EQ(steps, 1);
}

TEST_F(RewardBox, NothingComesOverIt)
{
    OpenMap();
    UIController::InitRewardBoxDecor(1, {1}, {5}, true, {});
    Play(1);
    bool isFree = false;
    // The callback has to wait for the box to close, and not just for its opening to finish.
    MapController::WhenFree([&] { isFree = true; });
    Play(1);
    EXPECT_FALSE(isFree);
    ASSERT_TRUE(BoxCloses());
    Play(2);
    EXPECT_TRUE(isFree);
}

TEST_F(RewardBox, OpensByItselfAndSoonerAtATap)
{
    OpenMap();
    // Measures from the moment of the possible tap until the box is gone. Both runs share the same
    // start and end, so the difference is what the tap saves.
    const auto seconds = [this](bool taps)
    {
        UIController::InitRewardBoxDecor(1, {1}, {5}, true, {});
        Play(1.1);
        if (taps)
            game.Tap("BoxReward/box");
        const double start = Clocks::Real();
        EXPECT_TRUE(game.Until([this] { return game.CanTap("BoxReward/goOn"); }, 5));
        EXPECT_TRUE(BoxCloses());
        return Clocks::Real() - start;
    };
    EXPECT_LT(seconds(true), seconds(false) - 0.5);
}

TEST_F(RewardBox, TheStarsTellWhatComesNext)
{
    Ward().TotalStars(9);
    // With the first reward marked, the next is due at 20 stars: 20 - 9 = 11.
    Ward().CompleteStar1(1);
    OpenMap();
    Play(1);
    game.Tap("UITopbarMap/stars");
    ASSERT_TRUE(InfoStar::Instance);
    EXPECT_EQ(InfoStar::Instance->txtContent1->Text(), "Stars to go: 11");
    // The stars open the info and close it again; below, a touch on something else closes it too.
    game.Tap("UITopbarMap/stars");
    Play(1);
    EXPECT_FALSE(InfoStar::Instance);
    game.Tap("UITopbarMap/stars");
    Play(0.5);
    game.Tap("keys"); // any touch closes it
    Play(1);
    EXPECT_FALSE(InfoStar::Instance);
}

TEST_F(RewardBox, ShowsTheProgressAndGoes)
{
    // 15 of the 30 stars for the last reward are 50%.
    Ward().TotalStars(15);
    OpenMap();
    UIController::InitUIProgressDeco();
    Play(1);
    EXPECT_EQ(ProgressDecoController::Instance->txtProgress->Text(), "50%");
    // Nobody taps here; the window leaves by itself within 3 s of being opened.
    Play(2);
    EXPECT_FALSE(ProgressDecoController::Instance);
}
