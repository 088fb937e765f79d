/*
 * Checks where granted rewards end up and how they are added up, labelled and drawn. Several tests
 * go through Grant, which saves one reward item, and then read the owner back from DataManager,
 * GameUtils or HeartController. World map 0 in an item stands for the current one,
 * GameSetting::IDWorldMap, so tests that depend on it set that first. Tests that compare with the
 * present time set the clock by hand, so that it stands still between the grant and the check.
 */
#include "core/Clocks.h"
#include "core/Random.h"
#include "data/Boosters.h"
#include "data/DataFashion.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "data/PurchaseKeys.h"
#include "draw/RegisterDraw.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameRewards.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
// With raiseEvents off, unlimited lives are kept waiting instead of starting to run.
void Grant(REWARD_TYPE type, int quantity, int map = 0, bool raiseEvents = true)
{
    GameUtils::SaveGameRewardItem({type, quantity, 0, map}, "Reward_Test", TYPE_ECONOMY::EARN, "test", raiseEvents);
}

DataCurrency& Currency()
{
    return DataManager::m_DataCurrency();
}
}

TEST(Reward, CoinsAndKeysGoToTheirWorldMapAndCardsToTheCurrentOne)
{
    GameSetting::IDWorldMap = 1;
    // The number of cards is taken beforehand because it need not begin at zero. Both grants of
    // DECO count here, 10 + 5 = 15, though one names world map 2.
    const int cards = DataManager::GetDataWorldmap(1).TotalCard();
    for (const auto type : {REWARD_TYPE::COIN, REWARD_TYPE::KEY, REWARD_TYPE::DECO})
    {
        Grant(type, 10, 2);
        Grant(type, 5);
    }
    EXPECT_EQ(DataManager::GetWorldmapCoin(2), 10);
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), 5);
    EXPECT_EQ(DataManager::GetDataWorldmap(2).TotalKeys(), 10);
    EXPECT_EQ(DataManager::GetDataWorldmap(1).TotalKeys(), 5);
    EXPECT_EQ(DataManager::GetDataWorldmap(1).TotalCard(), cards + 15);
}

TEST(Reward, EveryKindReachesItsOwner)
{
    Clocks::SetByHand(1e9);
    Grant(REWARD_TYPE::GEM, 7);
    Grant(REWARD_TYPE::DOLA, 3);
    Grant(REWARD_TYPE::NSC, 2);
    Grant(REWARD_TYPE::ROCKET_INFI, 60);
    Grant(REWARD_TYPE::SHOES, 12);
    // Quantity 0 still counts: the kind alone sets the flag to 1.
    Grant(REWARD_TYPE::NO_ADS, 0);
    EXPECT_EQ(Currency().CurrentGem(), 7);
    EXPECT_EQ(Currency().CurrentUSD(), 3);
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::NSC), 2);
    EXPECT_EQ(Currency().Boost_Rocket_Infi(), DateTime::UtcNow().AddSeconds(60).Text());
    EXPECT_EQ(DataManager::m_DataFashion().GetFashionData(12, 3).id, 12);
    EXPECT_EQ(DataManager::GetDataModel().iap.GetInt(DataKey::IAPKey::NoAds), 1);
}

TEST(Reward, UnlimitedLivesThatWaitAddUp)
{
    Grant(REWARD_TYPE::INFINITY_HEART, 3600, 0, false);
    Grant(REWARD_TYPE::INFINITY_HEART, 7200, 0, false);
    EXPECT_EQ(HeartController::TimeSecondsInfinityBackup(), 10800);
}

TEST(Reward, UnlimitedLivesGrantedNowFollowThoseThatRun)
{
    Clocks::SetByHand(1e9, 3600);
    Grant(REWARD_TYPE::INFINITY_HEART, 60);
    Grant(REWARD_TYPE::INFINITY_HEART, 60);
    // The second minute starts where the first ends: 60 + 60 = 120 seconds from now.
    EXPECT_EQ(Currency().GetString("KeyTimeInfinity"), DateTime::UtcNow().AddSeconds(120).Text());
    // 1000 seconds later those 120 are long over, so the next minute counts from the present and
    // not from the old end.
    Clocks::Step(1000);
    Grant(REWARD_TYPE::INFINITY_HEART, 60);
    EXPECT_EQ(Currency().GetString("KeyTimeInfinity"), DateTime::UtcNow().AddSeconds(60).Text());
}

TEST(Reward, AListLeavesOutWhatHasNoQuantity)
{
    // If the negative entry were counted, 5 + 0 - 5 would leave no gems.
    GameUtils::SaveListGameRewardItem({{REWARD_TYPE::GEM, 5}, {REWARD_TYPE::GEM, 0}, {REWARD_TYPE::GEM, -5}},
                                      "Reward_Test", TYPE_ECONOMY::EARN, "test", false);
    EXPECT_EQ(Currency().CurrentGem(), 5);
}

TEST(Reward, AvatarsAndFramesAreRememberedInTheirOrder)
{
    Grant(REWARD_TYPE::AVATAR, 5);
    Grant(REWARD_TYPE::AVATAR, 4);
    Grant(REWARD_TYPE::FRAME, 9);
    EXPECT_THAT(GameUtils::GetListUnlockedAvatar(), ElementsAre(5, 4));
    EXPECT_THAT(GameUtils::GetListUnlockedFrame(), ElementsAre(9));
    EXPECT_EQ(DataManager::GetDataModel().common.GetString("unlocked_avatars"), "[5,4]");
}

TEST(Reward, RandomBoostersJoinTheGivenList)
{
    Random::Seed(1);
    std::vector<GameRewardItem> rewards{{REWARD_TYPE::COIN, 100}};
    EXPECT_EQ(&GameUtils::RandomBoost(20, rewards), &rewards);
    // Stops the test before the indices below could run past the end. Three boosters share out the
    // 20.
    ASSERT_EQ(rewards.size(), 4u);
    EXPECT_EQ(rewards[0].type, REWARD_TYPE::COIN);
    EXPECT_EQ(rewards[1].quantity + rewards[2].quantity + rewards[3].quantity, 20);
}

TEST(Reward, ListsAreAddedUpButForIdsAndOtherWorldMaps)
{
    GameSetting::IDWorldMap = 1;
    using enum REWARD_TYPE;
    // The coins for map 0 mean map 1 here, so 10 + 7 = 17, while the 20 for map 2 stay apart. An
    // avatar's quantity is its id, so 3 and 4 mustn't become 7. Entries keep the order in which
    // they first appear.
    const auto total = GameRewards::TotalGameReward({{GEM, 5}, {COIN, 10, 0, 1}, {AVATAR, 3}},
                                                    {{AVATAR, 4}, {COIN, 20, 0, 2}, {COIN, 7}, {GEM, 1}});
    EXPECT_THAT(total, ElementsAre(GameRewardItem{GEM, 6}, GameRewardItem{COIN, 17, 0, 1}, GameRewardItem{AVATAR, 3},
                                   GameRewardItem{AVATAR, 4}, GameRewardItem{COIN, 20, 0, 2}));
}

TEST(Reward, TheLabelFitsTheKind)
{
    I18nManager::LoadTexts();
    struct Case
    {
        REWARD_TYPE type;
        int quantity;
        const char* label;
    };
    // From an hour up, whole and half hours are given in hours, 5400 / 3600 = 1.5, but 4500 stays
    // at 75 minutes because 1.25 is neither.
    for (const auto& [type, quantity, label] : {Case{REWARD_TYPE::COIN, 250, "250"},
                                                {REWARD_TYPE::INFINITY_HEART, 1800, "30m"},
                                                {REWARD_TYPE::INFINITY_HEART, 7200, "2h"},
                                                {REWARD_TYPE::ROCKET_INFI, 5400, "1.5h"},
                                                {REWARD_TYPE::ROCKET_INFI, 4500, "75m"},
                                                {REWARD_TYPE::FREEZE, 5, "x5"},
                                                {REWARD_TYPE::HEAD, 12, ""},
                                                {REWARD_TYPE::AVATAR, 5, ""}})
        EXPECT_EQ(GameUtils::GetRewardQuantityFormat(type, quantity), label);
}

TEST(Reward, EachBoosterIsGivenByNumberAndSomeByTheHour)
{
    ConnectDB::LoadBoostData();
    // The null pointer carries only a type, which picks the enum whose names are listed.
    for (const auto& [name, value] : EnumNamesOf(static_cast<const BOOST_TYPE*>(nullptr)))
    {
        const auto type = static_cast<BOOST_TYPE>(value);
        const Booster* const booster = Boosters::Find(type);
        ASSERT_TRUE(booster) << name;
        EXPECT_EQ(static_cast<int>(booster->reward), SharedTables::Booster(type).ID_Reward) << name;
        EXPECT_EQ(GameRewards::BoosterOf(booster->reward), type);
        EXPECT_FALSE(GameRewards::IsTimed(booster->reward));
        // Only boosters with an `until` have an unlimited kind to check.
        if (booster->until)
        {
            EXPECT_EQ(GameRewards::BoosterOf(booster->unlimited), type);
            EXPECT_TRUE(GameRewards::IsTimed(booster->unlimited));
        }
    }
    EXPECT_FALSE(GameRewards::BoosterOf(REWARD_TYPE::NONE));
    EXPECT_FALSE(GameRewards::IsTimed(REWARD_TYPE::NONE));
    EXPECT_TRUE(GameRewards::IsTimed(REWARD_TYPE::INFINITY_HEART));
}

TEST(Reward, EveryKindHasAPictureOfItsOwn)
{
    RegisterDraw();
    for (const auto& [name, value] : EnumNamesOf(static_cast<const REWARD_TYPE*>(nullptr)))
    {
        const auto type = static_cast<REWARD_TYPE>(value);
        // Relies on the fashion parts standing next to each other in the enum, from HEAD to
        // ACCESSORY.
        const bool isPart = type >= REWARD_TYPE::HEAD && type <= REWARD_TYPE::ACCESSORY;
        if (isPart || type == REWARD_TYPE::NONE || type == REWARD_TYPE::AVATAR)
            continue;
        EXPECT_TRUE(GameUtils::GetRewardIcon(type, REWARD_SIZE::LARGE, 1)) << name;
    }
    // An unknown frame falls back to the picture of frame 1.
    EXPECT_EQ(GameUtils::GetFrameIcon(99), GameUtils::GetFrameIcon(1));
}
