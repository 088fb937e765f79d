#include "RunningLevel.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/TimeUtils.h"
#include "levelflow/GamePauseController.h"
#include "levelflow/SellectLevel.h"
#include "popups/BubbleRewardController.h"
#include "staff/NurseController.h"

namespace
{
class Boosters : public RunningLevel
{
protected:
    void Pause()
    {
        Tap("UIGameplay/pause");
        Play(1);
    }
    static void Unlimited(int seconds)
    {
        const DateTime end = TimeUtils::GetStableServerTime().AddSeconds(seconds);
        Currency().Boost_Rocket_Infi(DateTimeUtils::ToStringFormatExact(end));
    }
    static int Speed() { return Currency().GetBoost(BOOST_TYPE::Rocket); }
};
}

TEST_F(Boosters, ChosenInThePauseAreSpentByPlayAndDroppedByTheCross)
{
    OpenLevel(12);
    Own(BOOST_TYPE::Rocket, 5);
    for (const bool play : {false, true})
    {
        Pause();
        Tap("UIGamePause/window/boosters/rocket");
        EXPECT_TRUE(GameSetting::isUsingRocket);
        Tap(play ? "UIGamePause/window/continue" : "UIGamePause/window/close");
        EXPECT_EQ(GameSetting::isUsingRocket, play);
        EXPECT_EQ(Speed(), play ? 4 : 5);
        EXPECT_TRUE(GameSetting::LevelRuns());
    }
    Pause(); // it works already, and costs nothing more
    Tap("UIGamePause/window/boosters/rocket");
    Tap("UIGamePause/window/continue");
    EXPECT_TRUE(GameSetting::isUsingRocket);
    EXPECT_EQ(Speed(), 4);
}

TEST_F(Boosters, ALockedOneSaysAboveItselfWhenItOpens)
{
    OpenLevel(8);
    Pause();
    Tap("UIGamePause/window/boosters/doctor");
    const auto card = GamePauseController::Instance->Object()->Find("window/boosters/doctor");
    EXPECT_NEAR(BubbleRewardController::Instance->Object()->Position().x, card->Position().x, 0.1f);
}

TEST_F(Boosters, UnlimitedOnesAreNeverSpent)
{
    OpenLevel(12);
    Own(BOOST_TYPE::Rocket, 2);
    Unlimited(60);
    for (const char* const button : {"UIGamePause/window/continue", "UIGamePause/window/close"})
    {
        Pause();
        Tap("UIGamePause/window/boosters/rocket");
        Tap(button);
        EXPECT_TRUE(GameSetting::isUsingRocket) << button;
        EXPECT_EQ(Speed(), 2) << button;
    }
    Pause();
    const auto& nurse = *NurseController::Instance->nurseMovement;
    EXPECT_TRUE(nurse.EffBoost->Active());
    Play(60);
    EXPECT_FALSE(nurse.EffBoost->Active());
    EXPECT_FALSE(GameSetting::isUsingRocket);
    EXPECT_FALSE(GameSetting::isInfinityBoost1);
}

TEST_F(Boosters, PlaySpendsThoseThatWereChosenAndOwned)
{
    TestGame::game.open("SceneGameplay");
    Map().Level(20);
    Own(BOOST_TYPE::Rocket, 1);
    Own(BOOST_TYPE::DoctorSkill, 1);
    Own(BOOST_TYPE::DoubleRevenue, 0);
    Unlimited(600);
    UIController::InitUISellectLevel();
    for (const char* const card : {"rocket", "doctor", "revenue"})
        Tap(std::string("UISellectLevel/window/boostersBlock/boosters/") + card);
    Play(2);
    Tap("UIStore/close"); // where the last one is for sale
    Tap("UISellectLevel/window/buttons/play");
    EXPECT_EQ(Speed(), 1);
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::DoctorSkill), 0);
    EXPECT_TRUE(GameSetting::isUsingRocket);
    EXPECT_TRUE(GameSetting::isUsingDoctorSkill);
    EXPECT_FALSE(GameSetting::isUsingDoubleRevenue);
}
