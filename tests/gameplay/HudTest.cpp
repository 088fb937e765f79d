#include "data/DataManager.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesWard.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/LevelKind.h"
#include "foundation/SharedTables.h"
#include "foundation/TimeUtils.h"
#include "gameplay/ClearBedController.h"
#include "gameplay/GameController.h"
#include "gameplay/UIGameplay.h"
#include "popups/UIController.h"
#include "seasonal/DataHappinessTask.h"
#include "staff/NurseController.h"
#include "store/BuyBoostController.h"

namespace
{
class Hud : public DevicesWard
{
protected:
    void SetUp() override
    {
        Open(12);
        LevelUp();
        GameSetting::GoalLevel = 20;
        GameSetting::Mode = 0;
        GameSetting::Type = 2;
    }
    static UIGameplay& Screen() { return *UIGameplay::Instance; }
    static int Owned(BOOST_TYPE type) { return DataManager::m_DataCurrency().GetBoost(type); }
};
}

TEST_F(Hud, ExistsOnceHoweverOftenItIsAskedFor)
{
    const auto first = UIGameplay::Instance;
    UIController::InitUIGameplay();
    EXPECT_EQ(UIGameplay::Instance, first);
    EXPECT_EQ(World::FindAll<UIGameplay>().size(), 1u);
}

TEST_F(Hud, ShowsAtLeastATenthOfABeginning)
{
    const struct
    {
        int score;
        float part;
    } cases[] = {{1, 0.1f}, {5, 0.25f}, {20, 1}, {30, 1}};
    for (const auto& [score, part] : cases)
    {
        Screen().SetTextComplete(score, true);
        Play(1.1);
        EXPECT_FLOAT_EQ(Screen().progressBar->Value(), part) << score;
        EXPECT_EQ(Screen().txtComplete->Text(), std::to_string(score) + "/20");
    }
    EXPECT_EQ(Screen().img_Complete[0]->Sprite(), "ui/star");
}

TEST_F(Hud, CountsDownWhateverEndsTheLevel)
{
    const struct
    {
        RunKind run;
        int mode;
        bool shown;
    } cases[] = {{RunKind::Normal, LevelMode::Patients, true},
                 {RunKind::Normal, LevelMode::Target, false},
                 {RunKind::EndLess, LevelMode::Time, true},
                 {RunKind::EmergencyRush, LevelMode::Rush, false}};
    for (const auto& [run, mode, shown] : cases)
    {
        GameSetting::Run = run;
        GameSetting::Mode = mode;
        Screen().SetTextComplete(0, false);
        EXPECT_EQ(Screen().grInfo->Active(), shown) << static_cast<int>(run) << " " << mode;
    }
}

TEST_F(Hud, ShowsOnlyTheRulesThatHold)
{
    GameSetting::Condition1 = 0;
    GameSetting::Condition2 = 1;
    EventDispatcher::Instance.Dispatch(EventName::ScaleIcontyleTopbar);
    Play(1);
    EXPECT_FALSE(Screen().img_Condition[0]->Object()->Active());
    EXPECT_TRUE(Screen().img_Condition[1]->Object()->Active());
    EXPECT_EQ(Screen().img_Condition[1]->Object()->Scale(), (Vec2{1, 1}));
}

TEST_F(Hud, CountsTheCoinsThatLand)
{
    Screen().CollectCoins({}, 35);
    EXPECT_EQ(Screen().txtCoin->Text(), "0");
    Play(2);
    EXPECT_EQ(Screen().txtCoin->Text(), "35");
    EXPECT_EQ(Screen().coinIcon->Scale(), (Vec2{1, 1})); // after ringing for several at a time
}

TEST_F(Hud, CleansBedsOnlyWhereOneIsDirty)
{
    const int owned = Owned(BOOST_TYPE::CleanMachine);
    ASSERT_GT(owned, 0);
    game.Tap("UIGameplay/boosters/cleaner");
    EXPECT_EQ(Owned(BOOST_TYPE::CleanMachine), owned);

    const auto bed = DevicesController::Instance->Bed(2);
    bed->Reset_Bed();
    game.Tap("UIGameplay/boosters/cleaner");
    EXPECT_EQ(Owned(BOOST_TYPE::CleanMachine), owned - 1);
    EXPECT_TRUE(bed->isReady_Bed);
    EXPECT_EQ(Screen()._cleanMachine->txtNumBoost->Text(), std::to_string(owned - 1));
}

TEST_F(Hud, ARefusedBoosterCountsForNoTask)
{
    GameSetting::Open_Event_Happines = GameSetting::LevelUnlock_Event_Happines = 1;
    auto& tasks = DataManager::GetDataModel().happiness;
    tasks.SetTask(3, IdOf(HappinessTask::BoosterUsed), 3);
    tasks.SetState(3, HappinessTaskState::Doing);
    game.Tap("UIGameplay/boosters/cleaner"); // all beds are made
    EXPECT_EQ(tasks.GetHappinessTaskData(3).sc, 0);
    game.Tap("UIGameplay/boosters/freeze");
    EXPECT_EQ(tasks.GetHappinessTaskData(3).sc, 1);
}

TEST_F(Hud, FreezeRunsOut)
{
    game.Tap("UIGameplay/boosters/freeze");
    EXPECT_TRUE(GameSetting::isUsingFreeze);
    EXPECT_FALSE(Screen()._freeze->_btn->Interactable());
    Play(Screen()._freeze->Data().TimeOfEffect + 0.1);
    EXPECT_FALSE(GameSetting::isUsingFreeze);
    EXPECT_TRUE(Screen()._freeze->_btn->Interactable());
}

TEST_F(Hud, TheStopButtonEmptiesTheNursesQueue)
{
    game.Tap("device4");
    game.Tap("device5");
    game.Tap("UIGameplay/stop");
    EXPECT_LE(NurseController::Instance->_l_End.size(), 1u);
}

TEST_F(Hud, ANoticeGoesByItselfOrWhenItsBedIsMade)
{
    const auto driver = GameController::Instance;
    driver->NotTray();
    Play(0.1);
    ASSERT_TRUE(ClearBedController::Instance);
    EXPECT_TRUE(driver->isCheck);
    Play(5);
    EXPECT_FALSE(ClearBedController::Instance);
    EXPECT_FALSE(driver->isCheck);

    DevicesController::Instance->Bed(2)->Reset_Bed();
    driver->CheckShowNotBed();
    Play(0.1);
    EXPECT_TRUE(driver->isShowClear);
    DevicesController::Instance->Bed(2)->AniReload();
    Play(0.1);
    EXPECT_FALSE(ClearBedController::Instance);
    EXPECT_FALSE(driver->isShowClear);
}

// By a version of the game that opened it earlier.
TEST_F(Hud, ABoosterThatWasTaughtStaysOpen)
{
    const LevelBooster& doctors = LevelBooster::At(1);
    EXPECT_FALSE(doctors.IsUnlocked());
    DataManager::SetTutorial("Boost6_Map", 1);
    SharedTables::LoadBoostData();
    EXPECT_TRUE(doctors.IsUnlocked());
}

TEST_F(Hud, AnUnlimitedBoosterEndsWithItsTime)
{
    const LevelBooster& speed = LevelBooster::At(0);
    const DateTime end = TimeUtils::GetStableServerTime().AddSeconds(5);
    DataManager::m_DataCurrency().Boost_Rocket_Infi(end.Text());
    speed.selected = speed.unlimited = true;
    EventDispatcher::Instance.Dispatch(EventName::ScaleIcontyleTopbar);
    EventManager::RaiseOnUsingBoostRocketEvent();
    const float fast = NurseController::Instance->nurseMovement->_speedNurse;
    Play(2.5);
    EXPECT_TRUE(Screen().IconBoost[0]->Active());
    const auto left = Screen().lstProgressBar[0]->filling;
    EXPECT_LT(left->Size().x, 0.7f * left->Parent()->Size().x);
    Play(4);
    EXPECT_FALSE(speed.selected);
    EXPECT_FALSE(Screen().IconBoost[0]->Active());
    EXPECT_LT(NurseController::Instance->nurseMovement->_speedNurse, fast);
}

TEST_F(Hud, TheCleanMachineLeavesABedAloneThatIsStillBeingUnlocked)
{
    const auto bed = DevicesController::Instance->Bed(2);
    bed->isReady_Bed = false;
    bed->isUnlock = true;
    DataManager::m_DataCurrency().Boost_CleanMachine_Infi(TimeUtils::GetStableServerTime().AddSeconds(3).Text());
    Play(1.1);
    EXPECT_FALSE(bed->isReady_Bed);
    EXPECT_EQ(GameSetting::countCleanBed, 0);
}

TEST_F(Hud, AnUnlimitedCleanMachineSpendsNothing)
{
    const int owned = Owned(BOOST_TYPE::CleanMachine);
    const DateTime end = TimeUtils::GetStableServerTime().AddSeconds(3);
    DataManager::m_DataCurrency().Boost_CleanMachine_Infi(end.Text());
    const auto bed = DevicesController::Instance->Bed(2);
    bed->Reset_Bed();
    Play(1.1);
    EXPECT_TRUE(bed->isReady_Bed);
    Play(4);
    bed->Reset_Bed();
    Play(1.1);
    EXPECT_FALSE(bed->isReady_Bed);
    EXPECT_EQ(Owned(BOOST_TYPE::CleanMachine), owned);
    EXPECT_EQ(Screen()._cleanMachine->txtNumBoost->Text(), std::to_string(owned));
}

TEST_F(Hud, ABoosterOfWhichNoneIsLeftIsForSaleWhileTheLevelWaits)
{
    DataManager::m_DataCurrency().SetBoost(BOOST_TYPE::Freeze, "", "", 0, false);
    game.Tap("UIGameplay/boosters/freeze");
    EXPECT_TRUE(GameSetting::isPauseGame);
    EXPECT_TRUE(BuyBoostController::Instance);
}

TEST_F(Hud, BuyingABoosterDoesNotEndTheOneThatRuns)
{
    game.Tap("UIGameplay/boosters/freeze");
    Play(0.5);
    EventManager::RaiseOnUpdateUIBoostEvent();
    Play(0.1);
    EXPECT_TRUE(GameSetting::isUsingFreeze);
    EXPECT_TRUE(Screen().frost->Active());
}

TEST_F(Hud, AfterAPauseEverythingIsHeardFromWhereItWas)
{
    AudioManager::PlayMusicGameplay();
    AudioManager::PlaySoundMTTWorking();
    Play(2);
    Screen().PauseGame();
    Play(30);
    const auto sounds = AudioManager::Instance->Object()->GetAllBelow<SoundSource>();
    const auto playing = [&]
    { return std::ranges::count_if(sounds, [](const auto& each) { return each->Playing(); }); };
    const double before = GameController::secondsPlayed;
    game.Tap("UIGamePause/window/continue");
    Play(0.1);
    EXPECT_GE(playing(), 2);
    EXPECT_LT(GameController::secondsPlayed, before + 1); // the level's time stood still
}

TEST_F(Hud, TicksToTheEndAlsoOfBoughtTime)
{
    GameSetting::Mode = LevelMode::Time;
    const auto ticks = []
    {
        const auto clock = AudioManager::Instance->Object()->Find("Sound_time_clock");
        return clock && clock->Get<SoundSource>()->Playing();
    };
    for (const char* const time : {"first", "bought"})
    {
        GameController::Instance->TimePlay = 20.5f;
        Play(10);
        EXPECT_FALSE(ticks()) << time;
        for (int second = 0; second < 9; ++second)
        {
            Play(1);
            EXPECT_EQ(ticks(), second > 1) << time << " time, " << GameController::Instance->TimePlay << " s left";
        }
    }
}
