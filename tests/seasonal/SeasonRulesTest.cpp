#include "core/Clocks.h"
#include "data/DataFashion.h"
#include "data/DataManagerEvent.h"
#include "data/NewDay.h"
#include "foundation/GameConstan.h"
#include "foundation/GameRewards.h"
#include "foundation/RewardGrants.h"
#include "seasonal/APIGetSeasonPass.h"
#include "seasonal/GoldPass.h"
#include "seasonal/RunningSeason.h"
#include "seasonal/SpeedUpPackManager.h"
#include "seasonal/SummerKickoffPackManager.h"
#include "seasonal/TableSeasonPass.h"
#include "seasonal/TableSeasonPassIAP.h"
#include "seasonal/TableSeasonPassQuest.h"
#include "seasonal/TableSeasonPassReward.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "store/IAPRewardController.h"
#include "store/PackSale.h"

#include <gmock/gmock.h>
#include <set>

namespace
{
constexpr double kDay = 86'400;

class SeasonRules : public RunningSeason
{
protected:
    static void Answer(const std::string& data)
    {
        APIGetSeasonPassResult().Parse(R"({"status":"0","msg":"","data":)" + data + "}");
    }
    static std::string Season(int id, const std::string& more = "")
    {
        return R"({"id":)" + std::to_string(id) + R"(,"id_ssp":1,"id_bundle":0,"time_from":"2024/06/01 00:00:00",)" +
               R"("time_to":"2024/06/30 00:00:00","version":"")" + more + "}";
    }
};
}

TEST_F(SeasonRules, LastsAsLongAsTheMonthWhereverThePlayerIs)
{
    constexpr double kEndOfJune = 1719792000; // in UTC
    for (const int zone : {0, 9 * 3600, -8 * 3600})
    {
        SCOPED_TRACE(zone);
        Clocks::SetByHand(kEndOfJune - zone - 2, zone);
        MonthlyEvents::CheckMonth();
        const int june = Id();
        EXPECT_TRUE(SeasonPassManager::CanShowButton() || SeasonPassManager::CanShowIntro());
        Player().AddScore(june, 5, false);

        Clocks::SetByHand(kEndOfJune - zone + 1, zone);
        EXPECT_FALSE(SeasonPassManager::CanShowButton());
        MonthlyEvents::CheckMonth();
        EXPECT_EQ(Id(), june + 1);
        EXPECT_TRUE(SeasonPassManager::CanShowIntro());
        EXPECT_EQ(Now().Score, 0);
    }
}

TEST_F(SeasonRules, TakesFromTheServerOnlyWhatIsMeantForThisGame)
{
    struct Case
    {
        const char* what;
        std::string data;
        bool isTaken;
    };
    const std::string own = GameConstan::AppVersion;
    const Case cases[] = {
        {"nothing", "[]", false},
        {"no season", R"({"id":5,"id_ssp":-1})", false},
        {"another kind", R"({"id":"?","id_ssp":{}})", false},
        {"still to come", R"({"id":5,"id_ssp":1,"time_from":"2024/06/03 10:00:09","time_to":"2024/07/01 00:00:00"})",
         false},
        {"no date", R"({"id":5,"id_ssp":1,"time_from":"soon","time_to":"2024/07/01 00:00:00"})", false},
        {"other versions", Season(5, R"(,"version":"0.0.1, )" + own + "\""), false},
        {"this version", Season(5, R"(,"version":"0.0.1,)" + own + "\""), true},
        {"all versions", Season(6), true},
    };
    for (const auto& [what, data, isTaken] : cases)
    {
        const int before = Id();
        Answer(data);
        EXPECT_EQ(Id() != before, isTaken) << what;
    }
}

TEST_F(SeasonRules, AnotherSeasonBeginsAtZeroAndTheSameGoesOn)
{
    Player().AddScore(Id(), 70, false);
    Answer(Season(Id()));
    EXPECT_EQ(Now().Level, 3);
    DataManager::m_DataFashion().AddFashion(SeasonPassManager::IDFashion, 1);
    SeasonPassManager::BuyGoldPass();
    const int had = Gems();
    Answer(Season(7));
    EXPECT_GT(Gems(), had);
    EXPECT_EQ(Now().Level, 0);
    EXPECT_FALSE(SeasonPassManager::HasGoldPass());
    EXPECT_TRUE(SeasonPassManager::CanShowIntro());
    EXPECT_EQ(DataManager::m_DataFashion().GetFashionData(SeasonPassManager::IDFashion, 1).Unlock, 1);
}

TEST_F(SeasonRules, WhatIsWonAndPaidForOutlivesAWrongClock)
{
    PackSale::DeliverUnasked(GoldPass::Listed(2).Bundle);
    Player().AddScore(Id(), 70, false);
    for (int level = 0; level <= Now().Level; ++level)
    {
        Player().AddClaimStateFree(Id(), level);
        Player().AddClaimStateGold(Id(), level);
    }
    const ModelSSPData before = Now();
    ASSERT_GT(before.Level, 5);
    for (const int days : {-10, 40, 400})
    {
        SCOPED_TRACE(days);
        Pass(days * kDay);
        MonthlyEvents::CheckMonth();
        EXPECT_EQ(Now().Level, 0);
        EXPECT_FALSE(Now().IsGold());
        Player().AddScore(Id(), 70, false);
        Pass(-days * kDay);
        MonthlyEvents::CheckMonth();
        EXPECT_EQ(ToText(Now()), ToText(before));
        EXPECT_TRUE(SeasonPassManager::CanShowButton());
    }
    const int june = Id();
    for (int month = 0; month < 12; ++month)
    {
        Pass(31 * kDay);
        MonthlyEvents::CheckMonth();
    }
    EXPECT_FALSE(Player().CheckHasKeySPP(june)) << "a year later";
}

TEST_F(SeasonRules, WhatWasReachedOrPaidForComesByItselfWithItsEnd)
{
    const auto gemsOf = [](const std::vector<GameRewardItem>& rewards)
    { return QuantityOf(REWARD_TYPE::GEM, rewards); };
    const auto owns = [outfit = SeasonPassManager::IDFashion]
    { return DataManager::m_DataFashion().GetFashionData(outfit, 2).Unlock == 1; };
    Clocks::SetByHand(Clocks::Utc(), -8 * 3600); // where June ends in UTC's July
    MonthlyEvents::Forget();
    MonthlyEvents::CheckMonth();
    for (const int pack : {1, 2})
        PackSale::DeliverUnasked(SummerKickoffPackManager::Pack(pack).Bundle);
    SeasonPassManager::BuyGoldPass();
    Player().AddLevel(Id(), 4, false);
    Player().AddClaimStateFree(Id(), 0);
    Player().AddClaimStateGold(Id(), 1);
    int owed = gemsOf(Rows().back().GoldRewards); // beside the outfit of the start packs
    for (std::size_t level = 0; level <= static_cast<std::size_t>(Now().Level); ++level)
        owed +=
            (level == 0 ? 0 : gemsOf(Rows()[level].FreeRewards)) + (level == 1 ? 0 : gemsOf(Rows()[level].GoldRewards));
    ASSERT_GT(owed, gemsOf(Rows().back().GoldRewards));
    const int had = Gems();
    for (const int days : {28, 0, -28, 28}) // and a clock that jumps
    {
        Pass(days * kDay);
        MonthlyEvents::Forget();
        MonthlyEvents::CheckMonth();
        EXPECT_EQ(Gems(), had + owed) << days;
        EXPECT_TRUE(owns()) << days;
    }
    MapChain::Only({});
    OpenMap();
    Play(2);
    EXPECT_TRUE(IAPRewardController::Instance);
}

TEST_F(SeasonRules, WhatIsPaidForOverItsEndIsForTheNextOne)
{
    const int june = Id();
    Play();
    StandInShop::answer = StandInShop::Answer::Late;
    const StoreItemData pass = GoldPass::ForSale(2), points = SpeedUpPackManager::data();
    const int levels = GoldPass::Levels(2);
    for (const StoreItemData& pack : {pass, pass, points}) // the pass twice, since nothing seemed to happen
    {
        PackSale{.pack = pack}.Buy();
        Play(1.1);
    }
    GameConfigManager::Instance->tableSeasonpassIAP.SeasonPass.clear();
    Pass(28 * kDay);
    IAPController::AskForOrders();
    Play(0.1);
    EXPECT_EQ(Id(), june + 1);
    EXPECT_FALSE(SeasonPassManager::HasGoldPass(june));
    EXPECT_TRUE(SeasonPassManager::HasGoldPass());
    EXPECT_GE(Now().Level, levels);
    Pass(31 * kDay);
    MonthlyEvents::CheckMonth();
    Play(0.1);
    EXPECT_EQ(Id(), june + 2);
    EXPECT_TRUE(SeasonPassManager::HasGoldPass());
    Pass(31 * kDay);
    MonthlyEvents::CheckMonth();
    Play(0.1);
    EXPECT_FALSE(SeasonPassManager::HasGoldPass());
}

TEST_F(SeasonRules, WithoutAnAnswerTheServersSeasonKeepsItsPresents)
{
    const auto ofMonth = Rows().back().GoldRewards;
    Answer(Season(7, R"(,"id_bundle":2)"));
    const auto presents = Rows().back().GoldRewards;
    EXPECT_NE(presents, ofMonth);
    Answer(R"({"id":8,"id_ssp":1,"time_from":"2024/06/09 00:00:00","time_to":"2024/07/01 00:00:00"})"); // still to come
    EXPECT_EQ(Rows().back().GoldRewards, presents);
    APIServerManager::Instance->ENABLE = true; // and nobody there
    MonthlyEvents::Forget();
    MonthlyEvents::CheckMonth();
    Play(1);
    EXPECT_EQ(Id(), 7);
    EXPECT_EQ(Rows().back().GoldRewards, presents);
}

TEST_F(SeasonRules, ClothesThatAreOwnedBecomeTheirPrice)
{
    ConnectDB::LoadDataFashion();
    const int outfit = SeasonPassManager::IDFashion;
    const std::vector<GameRewardItem> prize = Rows().back().GoldRewards;
    EXPECT_EQ(RewardGrants::InPlaceOfOwned(prize), prize);
    int gems = QuantityOf(REWARD_TYPE::GEM, prize);
    for (int kind = 1; kind <= 4; ++kind)
    {
        DataManager::m_DataFashion().AddFashion(outfit, kind);
        gems += ConnectDB::GetTableFashion(kind)->Find(outfit)->Price;
    }
    EXPECT_EQ(RewardGrants::InPlaceOfOwned(prize), (std::vector<GameRewardItem>{{REWARD_TYPE::GEM, gems}}));
}

TEST_F(SeasonRules, PointsGoOnFromLevelToLevel)
{
    struct Ear final : Component
    {
        int levels = 0, points = 0;
        void Level() { ++levels; }
        void Points() { ++points; }
    };
    const auto ear = GameObject::Create("ear")->Add<Ear>();
    DataManagerEvent::onSSPLevelChange += {&*ear, &Ear::Level};
    DataManagerEvent::onSSPPointChange += {&*ear, &Ear::Points};
    Rows()[0].Point = 100;
    Rows()[1].Point = 120;
    Rows()[2].Point = 150;
    Player().AddScore(Id(), 90, true);
    Player().AddScore(Id(), 140, true);
    EXPECT_EQ(Now().Level, 2);
    EXPECT_EQ(Now().Score, 10);
    EXPECT_EQ(ear->levels, 2);
    EXPECT_EQ(ear->points, 2);
    Player().AddScore(Id(), 140, false); // exactly enough
    EXPECT_EQ(Now().Level, 3);

    Player().AddLevel(Id(), 1000, false);
    EXPECT_EQ(Now().Level, SeasonPassManager::data().MaxRankGold);
    Player().AddScore(Id(), 1000, false);
    EXPECT_EQ(Now().Level, SeasonPassManager::data().MaxRankGold);
    EXPECT_TRUE(SeasonPassManager::IsComplete());
}

TEST_F(SeasonRules, OnlyWhatCanBeClaimedCalls)
{
    Rows()[1].FreeRewards = {{REWARD_TYPE::NONE, 0}};
    EXPECT_TRUE(SeasonPassManager::CanClaimReward());
    Player().AddClaimStateFree(Id(), 0);
    EXPECT_FALSE(SeasonPassManager::CanClaimReward()); // what an advert would give doesn't
    Player().AddLevel(Id(), 1, false);
    EXPECT_FALSE(SeasonPassManager::CanClaimReward()); // there is nothing at this level
    SeasonPassManager::BuyGoldPass();
    EXPECT_TRUE(SeasonPassManager::CanClaimReward());
    Player().AddClaimStateGold(Id(), 0);
    Player().AddClaimStateGold(Id(), 1);
    EXPECT_FALSE(SeasonPassManager::CanClaimReward());
    Rows().resize(2);
    Player().AddLevel(Id(), 20, false);
    EXPECT_FALSE(SeasonPassManager::CanClaimReward());
}

TEST_F(SeasonRules, AnyRecordCanBePlayedOn)
{
    const std::string id = std::to_string(Id());
    Preferences::SetString("season_pass", "{\"" + id + "\":{\"ID\":" + id + ",\"Level\":999,\"Score\":-5}}");
    Preferences::SetString("ssp_task", R"({"1":{"ID":1,"CurrentQuest":77,"ListQuest":[1,2,3,99]}})");
    Player().LoadAllDatas();
    Tasks().LoadAllDatas();
    EXPECT_EQ(Now().Level, SeasonPassManager::data().MaxRankGold);
    EXPECT_EQ(SeasonPassManager::GetProgress().text, "Completed");
    SeasonPassManager::CanClaimReward();
    ASSERT_TRUE(Tasks().Quest(1));
    EXPECT_EQ(Tasks().Quest(1)->ID, Tasks().GetSSPTaskData(1).CurrentQuest);

    SeasonPassManager::BuyGoldPass();
    Preferences::SetString("season_pass", "{{");
    Player().LoadAllDatas();
    EXPECT_EQ(Now().Level, 0);
    EXPECT_TRUE(Now().IsGold()); // it was paid for
}

// --- the tasks of the day

TEST_F(SeasonRules, QuestsComeInTurnAndNeverTwiceAtATime)
{
    std::set<int> drawn;
    const std::size_t quests = GameConfigManager::Instance->tableSSPQuest.Task1.size();
    for (int place = 1; place <= 3; ++place)
        Tasks().Quest(place);
    for (std::size_t i = 0; i < 3 * quests; ++i)
    {
        Tasks().RandomQuest(1);
        drawn.insert(Tasks().Quest(1)->ID);
        EXPECT_NE(Tasks().Quest(1)->ID, Tasks().Quest(2)->ID);
        EXPECT_NE(Tasks().Quest(1)->ID, Tasks().Quest(3)->ID);
    }
    EXPECT_EQ(drawn.size(), quests - 2); // all that the other two leave

    GameConfigManager::Instance->tableSSPQuest.Task1 = {
        {.ID = Tasks().Quest(2)->ID, .Goal = 1, .Point = 1, .Keyi2 = ""}};
    Tasks().RandomQuest(1); // nothing fits, and nothing hangs
    EXPECT_FALSE(Tasks().Quest(1));
}

TEST_F(SeasonRules, TasksCountWhileTheyAreOpenAndEndWithTheDay)
{
    const auto set = [](int place, SeasonTask quest)
    { Tasks().SaveSSPState({.ID = place, .CurrentQuest = static_cast<int>(quest)}); };
    set(1, SeasonTask::SpendGems);
    set(2, SeasonTask::Upgrade);
    DataManager::m_DataCurrency().MinusGem(30, "", "", false);
    Tasks().AddQuestScore(SeasonTask::Upgrade, 1);
    EXPECT_EQ(Tasks().GetSSPTaskData(1).Score, 30);
    EXPECT_EQ(Tasks().GetSSPTaskData(2).Score, 1);

    GameConfigManager::Instance->tableSeasonPass.datas[0].UnlockDailyQuest = static_cast<int>(3 * kDay);
    DataManager::m_DataCurrency().MinusGem(30, "", "", false);
    EXPECT_EQ(Tasks().GetSSPTaskData(1).Score, 30);

    SeasonPassManager::BuyGoldPass();
    NewDay::Begin();
    EXPECT_EQ(Tasks().GetSSPTaskData(1).Score, 30);
    Answer(Season(7)); // without a gold pass
    NewDay::Begin();
    EXPECT_EQ(Tasks().GetSSPTaskData(1).Score, 0);
}

TEST_F(SeasonRules, TheGoldPassAlwaysBringsAnotherTask)
{
    const auto claim = [](int place)
    {
        ModelSSPTaskData task = Tasks().GetSSPTaskData(place);
        task.CurrentQuest = Tasks().Quest(place)->ID;
        task.ClaimState = 1;
        task.Score = 50;
        task.RefreshCount = 2;
        Tasks().SaveSSPState(task);
    };
    claim(1);
    NewDay::Begin();
    EXPECT_EQ(Tasks().GetSSPTaskData(1).RefreshCount, 0);
    for (const int place : {1, 2, 3})
        claim(place);
    SeasonPassManager::BuyGoldPass();
    for (const int place : {1, 2, 3})
    {
        EXPECT_EQ(Tasks().GetSSPTaskData(place).ClaimState, 0) << place;
        EXPECT_EQ(Tasks().GetSSPTaskData(place).Score, 0) << place;
    }

    claim(1); // and the game ends before the next one is drawn
    NewDay::Begin();
    EXPECT_EQ(Tasks().GetSSPTaskData(1).ClaimState, 0);
    for (const int place : {1, 2, 3})
        EXPECT_EQ(Tasks().GetSSPTaskData(place).RefreshCount, 0) << "more changes on the next day";
}

TEST_F(SeasonRules, NobodyIsAskedToStopTheWeatherWhereThereIsNone)
{
    const auto draws = []
    {
        std::set<int> drawn;
        for (int i = 0; i < 40; ++i)
        {
            Tasks().RandomQuest(1);
            drawn.insert(Tasks().GetSSPTaskData(1).CurrentQuest);
        }
        return drawn.contains(static_cast<int>(SeasonTask::StopWeather));
    };
    EXPECT_TRUE(draws());
    DataManager::GetDataWorldmap(1).HospitalUnlocked(2);
    SetLevel(41);
    EXPECT_FALSE(draws());
}

TEST_F(SeasonRules, EndlessLevelsAreAskedOnlyForWhatTheyHave)
{
    const std::set<int> ofLevels{static_cast<int>(SeasonTask::WinLevels), static_cast<int>(SeasonTask::MorePatience),
                                 static_cast<int>(SeasonTask::MorePatients)};
    SeasonPassManager::BuyGoldPass();
    int place = 0;
    for (const int quest : ofLevels) // drawn before the last level was won
        Tasks().SaveSSPState({.ID = ++place, .CurrentQuest = quest});
    SetLevel(GameSetting::TotalLevelHos(GameSetting::IDHospital()) + 1);
    NewDay::Begin();
    for (int i = 0; i < 60; ++i)
    {
        const int shown = i % DataSSPTask::kPlaces + 1;
        EXPECT_FALSE(ofLevels.contains(Tasks().Quest(shown)->ID));
        Tasks().RandomQuest(shown);
    }
}

TEST_F(SeasonRules, APublishedOneShowsTheOutfitThatItGives)
{
    for (const std::string table : {"SeasonPass_rewardT", "IAP_SSP"})
        Files::Copy(Files::ShippedFolder() / "Data" / (table + "6.json"),
                    Files::DataFolder() / "Database" / (table + "13.json"));
    Preferences::SetString("VersionApp", GameConstan::AppVersion);
    GameSetting::_stateDatabase = STATEDATABASE::DEV;
    const int ofJune = SeasonPassManager::IDFashion;
    Answer(Season(7, R"(,"id_bundle":13,"time_to":"2024/07/09 00:00:00")"));
    for (const int days : {0, 30})
    {
        Pass(days * kDay);
        SeasonPassManager::IDFashion = 0; // another start
        SeasonPassManager::UseTables();
        EXPECT_EQ(SeasonPassManager::IDFashion, ofJune) << days;
    }
}

// --- what is sold

TEST_F(SeasonRules, TheGoldPassSaysWhatItsLaneHolds)
{
    for (int month = 1; month <= 12; ++month)
    {
        SCOPED_TRACE(month);
        Answer(Season(100 + month, R"(,"id_bundle":)" + std::to_string(month)));
        std::vector<GameRewardItem> lane;
        for (const SSPRewardData& row : Rows())
        {
            lane = GameRewards::TotalGameReward(std::move(lane), row.GoldRewards);
            EXPECT_TRUE(SSPRewardData::HasAny(row.FreeRewards)) << row.Level;
        }
        const std::vector<GameRewardItem> listed = GoldPass::Listed(1).Rewards;
        EXPECT_THAT(listed, testing::UnorderedElementsAreArray(lane));
        EXPECT_GT(GoldPass::Levels(2), 0);
        EXPECT_EQ(static_cast<int>(Rows().size()), SeasonPassManager::data().MaxRankGold + 1);
        const GameRewardItem dress{REWARD_TYPE::BODY, SeasonPassManager::IDFashion};
        EXPECT_EQ(SeasonPassManager::IDFashion, 9 + month);
        EXPECT_THAT(Rows().back().GoldRewards, testing::Contains(dress));
    }
}

TEST_F(SeasonRules, PacksArriveWhoeverWaitsForThem)
{
    Player().AddLevel(Id(), 2, false);
    const int gems = Gems();
    ASSERT_TRUE(PackSale::CanArrive(GoldPass::Listed(2).Bundle));
    PackSale::DeliverUnasked(GoldPass::Listed(2).Bundle);
    EXPECT_TRUE(Now().IsGold());
    EXPECT_EQ(Now().Level, 2 + GoldPass::Levels(2));
    EXPECT_EQ(Gems(), gems); // the lane gives the rest

    const int points = SpeedUpPackManager::data().Rewards.at(0).quantity, level = Now().Level;
    PackSale::DeliverUnasked(SpeedUpPackManager::data().Bundle);
    EXPECT_GT(Now().Level, level) << points;
}

TEST_F(SeasonRules, WhoTakesBothStartPacksGetsTheOutfitOnce)
{
    EXPECT_TRUE(SummerKickoffPackManager::TakeOutfit().empty());
    PackSale::DeliverUnasked(SummerKickoffPackManager::Pack(1).Bundle);
    EXPECT_TRUE(SummerKickoffPackManager::IsBought(1));
    EXPECT_FALSE(SummerKickoffPackManager::IsBought(2));
    PackSale::DeliverUnasked(SummerKickoffPackManager::Pack(2).Bundle);
    EXPECT_TRUE(SummerKickoffPackManager::CanShowButton());
    EXPECT_EQ(SummerKickoffPackManager::TakeOutfit().size(), 5u);
    for (int type = 1; type <= 4; ++type)
        EXPECT_EQ(DataManager::m_DataFashion().GetFashionData(SeasonPassManager::IDFashion, type).Unlock, 1) << type;
    EXPECT_TRUE(SummerKickoffPackManager::TakeOutfit().empty());
    EXPECT_FALSE(SummerKickoffPackManager::CanShowButton());
}

TEST_F(SeasonRules, PointsAreSoldInTheLastDaysOnly)
{
    EXPECT_FALSE(SpeedUpPackManager::CanShowButton());
    Pass(SeasonPassManager::GetTimeCountDown() - kDay);
    EXPECT_TRUE(SpeedUpPackManager::CanShowButton());
    const ModelSSPData before = Now();
    Player().AddLevel(Id(), 100, false);
    EXPECT_FALSE(SpeedUpPackManager::CanShowButton()) << "there is nothing left to reach";
    Player().SaveSSPState(before);
    Pass(kDay + 1);
    EXPECT_FALSE(SpeedUpPackManager::CanShowButton());
}
