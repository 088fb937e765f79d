/*
 * Checks what the map does with the player's progress: where Play leads, when the next hospital
 * opens, how cards and gifts are settled, and when buttons and the pointing hand show. The fixture
 * cuts the chain down to the announcement of new items and the hand, so other popups don't
 * interfere. Tests set level, hospital and decoration directly, then open the map or call
 * MapController and compare the stored data. Level 40 is the last of hospital 1, and many of the
 * cases lie just around it.
 */
#include "RunningMap.h"
#include "events/DataEmergencyRush.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableHospitals.h"
#include "popups/AreYouSure.h"
#include "popups/LoadingController.h"
#include "popups/TopbarManager.h"
#include "popups/WARNING_TYPE.h"
#include "popups/WarningController.h"

namespace
{
class Map : public RunningMap
{
protected:
    Map() { MapChain::Only({MapStep::CanAutoCheckShowNewItem, MapStep::CanShowHandButtonPlay}); }

    static const std::string& Number() { return Hub().txtLevel->Text(); }
    // Marks the decoration of the hospital as complete; the level is a condition of its own.
    static void FinishDecoration(int hospital) { DataManager::GetDataHospital(hospital).CompleteStar3(1); }
    static int Unlocked() { return DataManager::GetDataWorldmap(1).HospitalUnlocked(); }
};
}

TEST_F(Map, PlayLeadsToTheLevel)
{
    SetLevel(3);
    OpenMap();
    Play(4); // while something new is announced
    game.Tap("btnPlay");
    EXPECT_EQ(GameSetting::Num_Levels, 3);
    Play(1);
    game.Tap("UIUpgrade1/play");
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "SceneGameplay"; }, 10));
    // The map's controller still exists during the level but is switched off.
    EXPECT_FALSE(MapButtonController::Instance->Object()->Active());
    EXPECT_FALSE(GameSetting::isPlayGame);
    EXPECT_FALSE(GameSetting::IsEndLess());
}

TEST_F(Map, AfterTheLastLevelPlayLeadsToEndlessOnes)
{
    SetLevel(40);
    OpenMap();
    EXPECT_EQ(Number(), "40");
    Hub().ClickBtnPlay();
    EXPECT_FALSE(GameSetting::IsEndLess());
    Play(10);
    Interface().ClearAllPopWindows();

    // Past the last level there is no number to show, and Play leads to an endless run.
    SetLevel(41);
    OpenMap();
    EXPECT_EQ(Number(), "");
    game.Tap("btnPlay"); // first the book, about what is to be built
    Play(1);
    game.Back();
    Play(1);
    game.Tap("btnPlay");
    EXPECT_TRUE(GameSetting::IsEndLess());
    EXPECT_EQ(GameSetting::IDHospital(), 1);
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "SceneGameplay"; }, 10)); // before the popup
}

TEST_F(Map, AnEmergencyRushWithoutItsMapChangesNothing)
{
    OpenMap();
    GameSetting::GetCurrentSceneMap();
    // The event has no map to go to, so neither a loading screen nor a change of run, hospital or
    // scene may follow.
    DataManager::GetDataModel().eventEmergencyRush.SetInt("IDEvent", 5);
    Hub().StartEmergencyRush();
    EXPECT_FALSE(LoadingController::Instance);
    EXPECT_EQ(GameSetting::Run, RunKind::Normal);
    EXPECT_EQ(GameSetting::IDHospital(), 1);
    EXPECT_EQ(GameSetting::CurrentSceneMap, "MapHos1");
}

TEST_F(Map, ButtonsMakeRoomForPopups)
{
    OpenMap();
    const Vec2 home = Hub().btnPlay->Object()->Offset();
    for (int i = 0; i < 2; ++i)
    {
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
        Play(0.1);
        // A second HideNavi comes while the first is still moving the button. It must end at 700,
        // not 1400, from its home.
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
        Play(0.4);
        EXPECT_EQ(Hub().btnPlay->Object()->Offset(), home + Vec2(700, 0));
        EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
        // In the first round the next hide follows after 0.1 s, in the middle of the way back; the
        // second leaves 1.1 s to get home. A start taken from wherever the button happens to be
        // would show in the final position.
        Play(0.1 + i);
    }
    EXPECT_EQ(Hub().btnPlay->Object()->Offset(), home);
}

TEST_F(Map, AHandPointsAtPlayWhenABeginnerDoesNothing)
{
    // Level 5 is the last one at which the hand helps; a touch anywhere takes it away.
    for (const auto& [level, points] : {std::pair{5, true}, {6, false}})
    {
        SetLevel(level);
        OpenMap();
        Play(8); // first something new is announced
        EXPECT_EQ(Hub().objArrow->Active(), points) << level;
        Input::Push({.kind = InputKind::Down, .at = {900, 500}});
        Play();
        Input::Push({.kind = InputKind::Up, .at = {900, 500}});
        Play();
        EXPECT_FALSE(Hub().objArrow->Active());
    }
}

TEST_F(Map, TheLastLevelSettlesTheCards)
{
    struct Case
    {
        int hospital, level, cards;
    };
    // Each case starts with 7 cards. They change at 41, 101 and 161, but not at 40 or 42, so the
    // settlement belongs to one level of each hospital.
    for (const auto& [hospital, level, cards] : {Case{1, 40, 7}, {1, 41, 38}, {1, 42, 7}, {2, 101, 59}, {3, 161, 58}})
    {
        GameSetting::IDHospital(hospital);
        ConnectDB::dictDecorate.Clear();
        for (const int id : {1, 2})
        {
            ItemDecorCfg& item = ConnectDB::dictDecorate[id];
            item.ID = id;
            item.Star = 3 - id;
        }
        Buy(1, hospital);
        SetLevel(level);
        DataManager::GetDataWorldmap(1).TotalCard(7);
        MapController::SetUserAddCard();
        // The total must be the same after a second call, so the cards are set and not added
        // again.
        MapController::SetUserAddCard(); // another visit
        EXPECT_EQ(DataManager::GetDataWorldmap(1).TotalCard(), cards) << hospital << " " << level;
    }
}

TEST_F(Map, AFinishedHospitalOpensTheNextOneThatThereIs)
{
    OpenMap();
    int steps = 0;
    // With priority the call doesn't open the next hospital; it leaves that to a later call
    // without it.
    const auto check = [&](bool priority) { MapController::Instance->CheckFinishDecorHos([&] { ++steps; }, priority); };
    FinishDecoration(1);
    SetLevel(40);
    check(false);
    EXPECT_EQ(Unlocked(), 1);
    SetLevel(41);
    check(true);
    EXPECT_EQ(Unlocked(), 1);
    check(false);
    EXPECT_EQ(Unlocked(), 2);
    // The first two calls went on at once. The third has opened the navigation and goes on when
    // that is closed, which makes steps 3.
    EXPECT_EQ(steps, 2);
    Play(0.6);
    game.Tap("UIMapNavigation/close");
    EXPECT_EQ(steps, 3);

    // After the last hospital there is nothing to unlock, so the call goes straight on and the
    // stored number stays.
    const int last = GameConfigManager::Instance->tableHospitals.At(1).back().ID;
    DataManager::GetDataWorldmap(1).HospitalUnlocked(last);
    GameSetting::IDHospital(last);
    FinishDecoration(last);
    SetLevel(4000);
    check(false);
    EXPECT_EQ(Unlocked(), last);
    EXPECT_EQ(steps, 4);
}

TEST_F(Map, ANewHospitalGivesItsGiftOnce)
{
    OpenMap();
    DataManager::GetDataWorldmap(1).HospitalUnlocked(2);
    GameSetting::IDHospital(2);
    FinishDecoration(1);
    // The gift needs level 41 and a hospital whose gift isn't marked yet. The first case fails on
    // the level, the second on the mark.
    for (const auto& [level, gift, shown] : {std::tuple{42, 0, false}, {41, 1, false}, {41, 0, true}})
    {
        SetLevel(level);
        DataManager::GetDataHospital(2).HospitalGift(gift);
        MapController::Instance->isShowReward = false;
        MapController::Instance->CheckFinishDecorHos({}, true);
        EXPECT_EQ(MapController::Instance->isShowReward, shown) << level << " " << gift;
    }
}

TEST_F(Map, TheHandAtPlayWaitsUntilNoPopupIsOpen)
{
    SetLevel(3);
    OpenMap();
    UIController::InitUIQuitGame();
    Play(1);
    UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    Play(1);
    // Closing the warning leaves the quit window open below it, so the hand must keep waiting. It
    // comes after Back has closed that one as well.
    WarningController::Instance->OnHide(true);
    Play(7);
    EXPECT_FALSE(Hub().objArrow->ActiveInTree());
    game.Back();
    Play(7);
    EXPECT_TRUE(Hub().objArrow->ActiveInTree());
}
