#include "data/HeartController.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelKind.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/RunningWard.h"
#include "offers/DontGiveUpManager.h"

namespace
{
// A level to which nobody comes by himself.
class LevelRules : public RunningWard
{
protected:
    void SetUp() override
    {
        OpenWard();
        CusController::Instance->_timeCreateCus = 1e9f;
        GameSetting::GoalLevel = 5;
        GameSetting::Type = GoalType::Orders;
    }

    static void Start(int mode)
    {
        GameSetting::Mode = mode;
        GameController::Instance->PlayGame();
    }

    bool Ends(double seconds = 3)
    {
        return game.Until([] { return GameSetting::isEndGame; }, seconds);
    }
};
}

TEST_F(LevelRules, EndWithTheLastPatientServedOrLost)
{
    GameSetting::Cus = 6;
    Start(LevelMode::Patients);
    GameSetting::CusFinishOrder = 3;
    EXPECT_FALSE(Ends());
    GameSetting::CusOutOrder = 4; // more than there should be
    EXPECT_TRUE(Ends());
    EXPECT_LT(GameController::Instance->Score(), GameSetting::GoalLevel);
}

TEST_F(LevelRules, EndAtTheTarget)
{
    for (const auto& [type, score] :
         {std::pair{GoalType::Orders, &GameSetting::CusFinishOrder}, {GoalType::Coins, &GameSetting::CoinCusFinish}})
    {
        GameSetting::Type = type;
        Start(LevelMode::Target);
        *score = 4;
        EXPECT_FALSE(Ends(0.5));
        *score = 5;
        EXPECT_TRUE(Ends(0.5));
    }
}

TEST_F(LevelRules, EndWhenTheTimeIsUpUnlessItIsFrozen)
{
    GameSetting::Time = 4;
    Start(LevelMode::Time);
    GameSetting::isUsingFreeze = true;
    GameSetting::TimeBoostFreeze = 1e9f;
    EXPECT_FALSE(Ends(8));
    GameSetting::isUsingFreeze = false;
    EXPECT_FALSE(Ends(3));
    EXPECT_TRUE(Ends(3));
}

TEST_F(LevelRules, TheFirstThatFiresLosesOneLife)
{
    const int lives = HeartController::GetCurrentHeart();
    GameSetting::Condition1 = GameSetting::Condition2 = 1;
    Start(LevelMode::Target);
    GameSetting::CusFinishOrder = GameSetting::GoalLevel;
    GameSetting::CusOut = GameSetting::CusTrash = true;
    EXPECT_TRUE(Ends());
    Play(3);
    EXPECT_EQ(DontGiveUpManager::typeLose, 6);
    EXPECT_EQ(HeartController::GetCurrentHeart(), lives - 1);
}

TEST_F(LevelRules, AnEndlessRunCostsNoLifeAndEarnsItsLastStar)
{
    const int lives = HeartController::GetCurrentHeart();
    GameSetting::Run = RunKind::MiniEndLess;
    GameSetting::Goal1 = 1;
    GameSetting::Goal2 = 2;
    GameSetting::Goal3 = 3;
    Start(LevelMode::Endless);
    World::Pause(true); // whoever quits here loses the life that a level costs
    EXPECT_EQ(HeartController::GetCurrentHeart(), lives);
    World::Pause(false);
    GameController::Instance->ResumeGame();
    EXPECT_TRUE(Ends(4));
    Play(3);
    EXPECT_EQ(GameSetting::isAddCoinGemMinigame, 3);
    EXPECT_EQ(HeartController::GetCurrentHeart(), lives);
}

TEST_F(LevelRules, AnEndlessRunWithoutAStarCostsNoLifeEither)
{
    const int lives = HeartController::GetCurrentHeart();
    GameSetting::Run = RunKind::MiniEndLess;
    GameSetting::Condition1 = 1;
    Start(LevelMode::Endless);
    GameSetting::CusOut = true;
    EXPECT_TRUE(Ends());
    Play(3);
    EXPECT_EQ(HeartController::GetCurrentHeart(), lives);
}

TEST_F(LevelRules, ARestartLeavesOneWardAndNobodyInIt)
{
    Start(LevelMode::Patients);
    CusController::Instance->InsCus(false);
    GameController::Instance->RestartGameplay();
    EXPECT_FALSE(GameController::Instance);
    ManagerHospital::Instance->InsHos();
    Play();
    EXPECT_EQ(World::FindAll<GameController>().size(), 1u);
    EXPECT_TRUE(World::FindAll<CusObject>().empty());
    EXPECT_FALSE(GameSetting::isPlayGame);
}
