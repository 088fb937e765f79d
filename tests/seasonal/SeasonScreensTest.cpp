#include "levelflow/GameWinController.h"
#include "net/Http.h"
#include "seasonal/APIGetSeasonPass.h"
#include "seasonal/GoldPass.h"
#include "seasonal/RewardSSPController.h"
#include "seasonal/RunningSeason.h"
#include "seasonal/SSPGoldPassController.h"
#include "seasonal/SSPIntroController.h"
#include "seasonal/SeasonPassController.h"
#include "seasonal/SpeedUpPackController.h"
#include "seasonal/SummerKickoffPackController.h"
#include "seasonal/SummerKickoffPackManager.h"
#include "seasonal/TableSeasonPassQuest.h"
#include "services/AdvertPanel.h"
#include "services/MaxController.h"
#include "store/IAPRewardController.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialManage.h"
#include "tutorial/TutorialTarget.h"

namespace
{
class SeasonScreens : public RunningSeason
{
protected:
    SeasonScreens()
    {
        HaveBought();
        OpenMap();
        Play(1);
    }

    void OpenSeason()
    {
        ASSERT_TRUE(game.Until([this] { return game.CanTap("btnSeasonPass"); }, 5));
        game.Tap("btnSeasonPass");
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(SeasonPassController::Instance); }, 5));
        Play(1);
    }
    static SeasonPassController& Popup() { return *SeasonPassController::Instance; }
    void TapWhenThere(const char* name)
    {
        ASSERT_TRUE(game.Until([this, name] { return game.CanTap(name); }, 10)) << name;
        Play(PopWindowsBase::kLockSeconds);
        game.Tap(name);
    }
    template <class T>
    void WaitFor()
    {
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(T::Instance); }, 10));
    }
};
}

TEST_F(SeasonScreens, AWonLevelShowsItsPoints)
{
    const int before = Now().Score;
    TestGame::game.open("Level20/UIGameWin");
    Play(8);
    EXPECT_GT(Now().Score, before);
    const auto& marker = *GameWinController::Instance->season;
    EXPECT_TRUE(marker.Object()->ActiveInTree());
    EXPECT_EQ(marker.txtNumber->Text(), "+" + std::to_string(Now().Score - before));
}

TEST_F(SeasonScreens, APresentIsGivenOnceAndAgainForAnAdvert)
{
    Http::AnswerWith([](const HttpRequest&) { return HttpAnswer{.code = 200, .text = "<h1>Example Domain</h1>"}; });
    MaxController::Instance->DoInit();
    Player().AddLevel(Id(), 9, false);
    OpenSeason();
    const int coins = DataManager::GetDataWorldmap(1).CurrentCoin(), gift = Rows()[0].FreeRewards.at(0).quantity;
    const auto got = [coins] { return DataManager::GetDataWorldmap(1).CurrentCoin() - coins; };
    const auto cell = Popup().columns.at(0)->free;
    EXPECT_TRUE(game.CanTap(*cell->btnClaim->Object())) << "the first present that waits is in sight";
    cell->btnClaim->Click();
    cell->btnClaim->Click();
    EXPECT_EQ(got(), gift);
    EXPECT_TRUE(Popup().GetClaimingReward());
    game.Tap("UISeasonPass/close"); // it is still on its way
    ASSERT_TRUE(SeasonPassController::Instance);
    ASSERT_TRUE(game.Until([] { return !Popup().GetClaimingReward(); }, 5));

    for (const bool watches : {false, true})
    {
        ASSERT_TRUE(cell->btnClaim->Object()->ActiveInTree());
        cell->btnClaim->Click();
        WaitFor<AdvertPanel>();
        Play(watches ? 10 : 1);
        if (AdvertPanel::Instance)
            AdvertPanel::Instance->btnClose->Click();
        Play(0.5);
        EXPECT_EQ(got(), watches ? 2 * gift : gift);
    }
    EXPECT_FALSE(cell->btnClaim->Object()->ActiveInTree());
}

TEST_F(SeasonScreens, TheGoldPassOpensItsLane)
{
    Player().AddLevel(Id(), 1, false);
    OpenSeason();
    const auto claim = [] { return Popup().columns.at(0)->gold->btnClaim->Object()->ActiveInTree(); };
    EXPECT_FALSE(claim());
    game.Tap("unlock");
    WaitFor<SSPGoldPassController>();
    EXPECT_FALSE(SeasonPassController::Instance);
    TapWhenThere("buy2");
    WaitFor<RewardSSPController>();
    EXPECT_FALSE(claim()); // the locks fall when the player can see them
    EXPECT_EQ(Now().Level, 1 + GoldPass::Levels(2));
    TapWhenThere("UIRewardSSP/close");
    EXPECT_TRUE(game.Until(claim, 5));
    EXPECT_FALSE(Popup().btnUnlock->Object()->ActiveInTree());
    TapWhenThere("UISeasonPass/close");
    EXPECT_TRUE(game.Until([this] { return game.CanTap("btnPlay"); }, 5));
}

TEST_F(SeasonScreens, AFinishedSeasonAsksForNothingMore)
{
    Player().AddLevel(Id(), SeasonPassManager::LevelsLeft() - GoldPass::Levels(2) + 1, false);
    OpenSeason();
    EXPECT_TRUE(game.CanTap("tabTasks"));
    game.Tap("unlock");
    WaitFor<SSPGoldPassController>();
    EXPECT_TRUE(game.Until([this] { return game.CanTap("buy1"); }, 5));
    EXPECT_FALSE(game.CanTap("buy2")); // a part of its levels would be lost
    TapWhenThere("UISSPGoldPass/window/close");
    WaitFor<SeasonPassController>();

    TapWhenThere("tabTasks");
    ModelSSPTaskData task = Tasks().GetSSPTaskData(1);
    task.Score = Tasks().Quest(1)->Goal;
    Tasks().SaveSSPState(task);
    Popup().lstTask.at(0)->SetUI();
    Player().AddLevel(Id(), SeasonPassManager::LevelsLeft(), false);
    Popup().lstTask.at(0)->btnClaim->Click();
    Play(5);
    EXPECT_TRUE(Popup().goTabReward->Active());
    EXPECT_FALSE(game.CanTap("tabTasks"));
    EXPECT_FALSE(game.CanTap("UISeasonPass/you/points/add"));
}

TEST_F(SeasonScreens, ATaskPaysItsPointsOnce)
{
    OpenSeason();
    TapWhenThere("tabTasks");
    ModelSSPTaskData task = Tasks().GetSSPTaskData(1);
    task.Score = Tasks().Quest(1)->Goal;
    Tasks().SaveSSPState(task);
    const int points = Tasks().Quest(1)->Point;
    Popup().lstTask.at(0)->SetUI();
    Popup().lstTask.at(0)->btnClaim->Click();
    Popup().lstTask.at(0)->btnClaim->Click();
    Play(5);
    EXPECT_EQ(Now().Score, points);
    EXPECT_EQ(Popup().lstTask.at(0)->txtProgress->Text(), "Completed");
    EXPECT_FALSE(Popup().GetClaimingReward());

    Pass(86'400);
    Play(2);
    EXPECT_NE(Popup().lstTask.at(0)->txtProgress->Text(), "Completed");
}

TEST_F(SeasonScreens, ALevelThatATaskBringsCanBeClaimedAtOnce)
{
    Player().AddClaimStateFree(Id(), 0);
    Player().AddScore(Id(), Rows()[0].Point - 1, false);
    MapButtonController::CheckButton("btnSeasonPass");
    const auto calls = [] { return MapButtonController::FindButton("btnSeasonPass")->goNoti->Active(); };
    EXPECT_FALSE(calls());
    OpenSeason();
    TapWhenThere("tabTasks");
    ModelSSPTaskData task = Tasks().GetSSPTaskData(1);
    task.Score = Tasks().Quest(1)->Goal;
    Tasks().SaveSSPState(task);
    Popup().lstTask.at(0)->SetUI();
    Popup().lstTask.at(0)->btnClaim->Click();
    Play(5);
    ASSERT_EQ(Now().Level, 1);
    EXPECT_FALSE(Popup().goLevelReward->Object()->Active()) << "it belongs to the other tab";
    TapWhenThere("tabRewards");
    EXPECT_TRUE(Popup().columns.at(1)->free->btnClaim->Object()->ActiveInTree());
    EXPECT_TRUE(calls());
}

TEST_F(SeasonScreens, AnInvitationOfLastMonthLeadsToTheSeasonThatRuns)
{
    const int june = Id();
    UIController::InitUISSPIntro();
    Play(1);
    Pass(SeasonPassManager::GetTimeCountDown() + 9 * 3600);
    SSPIntroController::Instance->btnPlay->Click();
    Play(1);
    ASSERT_TRUE(SeasonPassController::Instance);
    EXPECT_EQ(Id(), june + 1);
    EXPECT_GT(SeasonPassManager::GetTimeCountDown(), 0);
}

TEST_F(SeasonScreens, NothingIsSoldOnceItIsOver)
{
    const std::function<void()> sales[] = {[] { UIController::InitUISSPGoldPass(); },
                                           [] { UIController::InitUISpeedUpPack(); },
                                           [] { UIController::InitUISummerKickoffPack(); }};
    for (const auto& open : sales)
    {
        Player().SaveSSPState({.ID = Id(), .ClaimStateFree = {0}, .ShowIntro = 1}); // nothing waits
        Pass(SeasonPassManager::GetTimeCountDown() - 3);
        open();
        Play(1);
        EXPECT_FALSE(Interface().IsNoActivePopup());
        Pass(5);
        Play(1.5);
        EXPECT_TRUE(Interface().IsNoActivePopup());
        MonthlyEvents::CheckMonth();
    }
}

TEST_F(SeasonScreens, LevelsAndPointsAreBoughtFromTheTrack)
{
    Pass(SeasonPassManager::GetTimeCountDown() - 1000);
    Gems(100);
    OpenSeason();
    Popup().columns.at(4)->btnNextLevel->Click();
    EXPECT_EQ(Now().Level, 1);
    EXPECT_EQ(Gems(), 100 - SeasonPassManager::data().GemNextLevel);

    TapWhenThere("tabTasks");
    TapWhenThere("speedUp");
    TapWhenThere("window/buy");
    WaitFor<IAPRewardController>();
    EXPECT_GT(Now().Level, 5);
    TapWhenThere("claim");
    WaitFor<SeasonPassController>();
}

TEST_F(SeasonScreens, TheStartPacksOpenOneAnother)
{
    constexpr int kNever = 1'000'000;
    TableLevelUnlockFeature& levels = GameConfigManager::Instance->tableLevelUnlockFeature;
    levels.Level_unlock_GreatDeal = levels.Level_unlock_Piggy = kNever; // their buttons would stand in front
    OpenMap();
    TapWhenThere("btnSummerKickoffPack");
    TapWhenThere("pack1/buy");
    TapWhenThere("claim");
    TapWhenThere("btnSummerKickoffPack");
    TapWhenThere("pack2/buy");
    TapWhenThere("claim");
    TapWhenThere("btnSummerKickoffPack");
    TapWhenThere("outfit/take");
    WaitFor<IAPRewardController>();
    EXPECT_TRUE(SummerKickoffPackManager::IsOutfitTaken());
    EXPECT_FALSE(MapButtonController::FindButton("btnSummerKickoffPack"));
}

TEST_F(SeasonScreens, AWonLevelBringsPointsAndANewLevelShowsItself)
{
    Rows()[0].Point = SeasonPassManager::data().MinPoint;
    TestGame::game.open("Level20/UIGameWin");
    Play(5);
    EXPECT_EQ(Now().Level, 1);
    Interface().ClearAllPopWindows();
    GameSetting::isCheckAutoShowPopup = false;
    OpenMap();
    WaitFor<SeasonPassController>();
    Play(5);
    EXPECT_EQ(Popup().progress->txtLevel->Text(), "3");
    EXPECT_FALSE(SeasonPassManager::canAutoShow);
}

TEST_F(SeasonScreens, TheFirstVisitsExplainTheSeason)
{
    TutorialManage::isOff = false;
    OpenSeason();
    for (const char* const tutorial : {"TutorialSSP", "TutorialDailyQuestSSP"})
    {
        EXPECT_FALSE(TutorialManage::HasTutorial(tutorial));
        while (TutorialManage::Instance->hasTutorial)
        {
            Play(2);
            TutorialManage::Instance->OnClick();
        }
        EXPECT_TRUE(TutorialManage::HasTutorial(tutorial));
        EXPECT_EQ(Now().ClaimStateFree.size(), 1U); // the lesson's tap takes the present that it shows
        ASSERT_TRUE(game.Until([] { return !Popup().GetClaimingReward(); }, 10));
        Popup().OnClickBtnClose();
        Play(1);
        UIController::InitUISeasonPass();
        Play(0.1);
    }
    EXPECT_FALSE(TutorialManage::Instance->hasTutorial);
}

TEST_F(SeasonScreens, AnotherSeasonMayBeginWhileItsPopupIsOpen)
{
    Rows().resize(5);
    OpenSeason();
    SeasonPassConfig next;
    next.id = 9001;
    next.time_from = "2024/06/01 00:00:00";
    next.time_to = "2024/07/01 00:00:00";
    SeasonPassManager::Begin(next);
    Play(2);
    EXPECT_GT(Rows().size(), 5U);
    EXPECT_EQ(Popup().columns.size(), Rows().size());
}
