/*
 * Plays the way from the hospital map into a level and home again by tapping through the windows,
 * and watches that no popup follows the player into the level. The helpers each cover one stretch
 * (reach Play, choose an endless run, begin the level, look for popups), and the tests string them
 * together in that order. Windows and scenes need time, so the helpers play on until a condition
 * holds. An ASSERT inside a helper leaves just that helper, which is why the longest test asks
 * HasFatalFailure() between stretches.
 */
#include "RunningMap.h"
#include "gameplay/GameController.h"
#include "hospital/UpgradeController.h"
#include "levelflow/GameWinController.h"
#include "levelflow/SellectLevel.h"
#include "map/SceneLoadingHandle.h"
#include "minigames/SelectMiniGameController.h"
#include "minigames/endless/ItemEndLess.h"
#include "retention/AchievementController.h"
#include "retention/AchievementManager.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/HappinessController.h"

namespace
{
// On the way from the map into a level and back, with everything that wants to show itself.
class LeavingTheMap : public RunningMap
{
protected:
    LeavingTheMap()
    {
        ShowEverything();
        HireAll();
    }

    // There is always something more to see.
    static void KeepShowing()
    {
        // Returning true makes the chain hold until next is called, and the confirmation gets next
        // as its last callback.
        const auto ask = [](const MapChain::Next& next)
        {
            UIController::InitUIAreyouSure({}, {}, {}, next);
            return true;
        };
        for (const MapStep step : {MapStep::CanAutoShowMysteriousGift, MapStep::CanShowRewardEventRacing})
            MapChain::Fill(step, ask);
    }

    void Tap(const std::string& name, double seconds = 30)
    {
        ASSERT_TRUE(game.Until([&] { return game.CanTap(name); }, seconds)) << name;
        game.Tap(name);
    }
    void ReachPlay()
    {
        // Popups may lie over Play. Each Back gets 0.2 s to take effect, and the limit of 20 keeps
        // a popup that stays from hanging the test.
        for (int i = 0; i < 20 && !game.CanTap("btnPlay"); ++i)
        {
            game.Back();
            Play(0.2);
        }
    }
    void BeginLevel()
    {
        // The window's name carries the hospital, for instance UIUpgrade1, so IDHospital() must
        // already be that of the run.
        Tap("UIUpgrade" + std::to_string(GameSetting::IDHospital()) + "/play");
        Tap("UISellectLevel/window/buttons/play");
        ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 10));
    }
    // What came up on the map would also cover the patients, whose time runs.
    void ExpectNothingInTheWay()
    {
        for (int second = 0; second < 12; ++second)
        {
            Play(1);
            for (const auto& [name, popup] : Interface().uiPopupPool)
                EXPECT_FALSE(popup && popup->Object()->Active()) << name << " after " << second << " s";
            // HasFailure() also sees the EXPECT above, so the watch ends with the first second
            // that shows a popup instead of reporting it up to twelve times.
            ASSERT_FALSE(HasFailure());
        }
    }
    // As after a change of the whole save: opens the hospital's pack, too.
    void StandIn(int hospital, int level)
    {
        DataManager::GetDataWorldmap(1).HospitalUnlocked(hospital);
        SetLevel(level);
        SceneLoadingHandle::OpenMap(hospital);
        ASSERT_TRUE(game.Until([&] { return IsOnMapOf(hospital); }, 30));
        HireAll();
    }
    static bool IsOnMapOf(int hospital)
    {
        // The scene's name alone isn't enough, as it can still be the current one while the map is
        // being left.
        return Scenes::Current() == "MapHos" + std::to_string(hospital) && !MapController::IsLeft();
    }
    void ChooseRun(int hospital)
    {
        UIController::InitUISelectMiniGame();
        Play(1);
        game.Tap("btnEndless");
        Play(2);
        const auto& page = SelectMiniGameController::Instance->Page(MiniGameTab::Endless);
        // Cards count from 0 and hospitals from 1: the run of hospital 4 is card 3.
        const auto card = page.cards.at(static_cast<std::size_t>(hospital - 1))->Get<ItemEndLess>();
        (card->isCheckFree ? card->btnPlay : card->btnPlayGem)->Click();
        // BeginLevel() taps in the upgrade window, so that must be there too, not just the map.
        ASSERT_TRUE(game.Until([&] { return IsOnMapOf(hospital) && UpgradeController::Instance; }, 30));
        Play(1);
    }
};
}

TEST_F(LeavingTheMap, WhatShowsItselfThereNeverComesUpOverALevel)
{
    KeepShowing();
    SetLevel(30);
    AchievementManager::listIDRecomment = {1}; // a notice, beside which Play can be tapped
    OpenMap();
    ReachPlay();
    game.Tap("btnPlay");
    BeginLevel();
    ExpectNothingInTheWay();
}

TEST_F(LeavingTheMap, NorOverAnEndlessRun)
{
    KeepShowing();
    SetLevel(30);
    OpenMap();
    ReachPlay();
    ChooseRun(1);
    BeginLevel();
    ExpectNothingInTheWay();
}

TEST_F(LeavingTheMap, TheBoardOfHappyDaysStaysBehindWithTheBook)
{
    MapChain::Only({MapStep::CanAutoCheckShowNewItem});
    SetLevel(30);
    DataManager::GetDataWorldmap(1).TotalCard(0);
    OpenMap();
    // Task 2 is the second item of the board, hence at(1) below. With no cards in hand, the
    // decoration it leads to ends at UINeedMoreCard, whose play button goes on to the level.
    DataManager::GetDataModel().happiness.SetTask(2, IdOf(HappinessTask::DecorationUnlocked), 1);
    UIController::InitUIHappiness();
    Play(1);
    HappinessController::Instance->lstTaskItems.at(1)->btnDoIt->Click();
    Tap("UIAchievement/book/construction/constructionList/decorations/item1");
    Tap("UINeedMoreCard/window/play");
    BeginLevel();
    EXPECT_FALSE(HappinessController::Instance);
    ExpectNothingInTheWay();
}

// Whatever ends the run, and in whatever hospital it was.
TEST_F(LeavingTheMap, AnEndlessRunElsewhereLeadsHome)
{
    MapChain::Only({MapStep::CanAutoCheckShowNewItem});
    GameSetting::Run = RunKind::Normal;
    // Home and run differ in each of the three sets, so a return to the run's hospital would be
    // noticed.
    for (const auto& [home, level, run] : {std::tuple{2, 70, 1}, {5, 230, 4}, {5, 230, 1}})
        for (const std::string_view end : {"back", "quit", "lost", "won"})
        {
            SCOPED_TRACE(std::to_string(home) + " " + std::to_string(run) + " " + std::string(end));
            StandIn(home, level);
            // Refilled each round, since a card that isn't free is started through btnPlayGem.
            DataManager::m_DataCurrency().CurrentGem(100);
            ChooseRun(run);
            ASSERT_FALSE(HasFatalFailure());
            // This ending leaves from the run's map before a level has begun; the other three need
            // a running level.
            if (end == "back")
                game.Back();
            else
                BeginLevel();
            ASSERT_FALSE(HasFatalFailure());
            if (end == "quit")
            {
                Tap("UIGameplay/pause");
                Tap("UIGamePause/window/leave/quit");
                Tap("UIQuitGameplay/window/confirm");
            }
            if (end == "lost")
            {
                GameController::Instance->CheatGamelose();
                Tap("UIGameLose/window/again");
            }
            if (end == "won")
            {
                GameController::Instance->CheatGamewin();
                Tap("UIGameWin/window/buttons/next");
            }
            ASSERT_TRUE(game.Until([home] { return IsOnMapOf(home); }, 30));
            ASSERT_TRUE(game.Until([] { return !GameWinController::Instance; }, 30));
            Play(1);
            EXPECT_EQ(GameSetting::IDHospital(), home);
            EXPECT_EQ(Hub().txtLevel->Text(), std::to_string(level));
            EXPECT_EQ(GameSetting::Run, RunKind::Normal);
        }
}

// The map button is the only other way to the next hospital.
TEST_F(LeavingTheMap, PlayFirstSaysThatTheHospitalMustBeBuilt)
{
    MapChain::Only({MapStep::CanAutoShowPopupDeco});
    DataManager::GetDataWorldmap(1).TotalCard(5);
    GameSetting::isCheckAutoShowPopup = true; // its turn hasn't come
    StandIn(2, 101);
    // Set once more after StandIn(), because opening a map there may have cleared it.
    GameSetting::isCheckAutoShowPopup = true;
    Tap("btnPlay");
    EXPECT_TRUE(AchievementController::Instance);
    Play(1);
    game.Back();
    Tap("btnPlay");
    EXPECT_TRUE(GameSetting::IsEndLess());
}
