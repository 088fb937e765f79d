#include "../map/RunningMap.h"
#include "data/DataLoginUtils.h"
#include "data/HeartController.h"
#include "foundation/CheatQA.h"
#include "gameplay/LevelPreparation.h"
#include "startup/UIThankUpdate.h"
#include "testers/ComfirmCheat.h"
#include "testers/PopupTour.h"
#include "testers/TesterCommands.h"
#include "testers/UIUnlockLevel.h"

class Testers : public RunningMap
{
};

TEST_F(Testers, ThePanelNeedsBothGatesAndTheCode)
{
    OpenMap();
    EXPECT_FALSE(game.CanTap("CheatQA/corner"));
    CheatQA::Instance->isDebugAndroid = true;
    EXPECT_FALSE(CheatQA::Instance->IsShown());
    DataLoginUtils::PlayerCountryCode("VN");
    Play(0.1);
    game.Tap("CheatQA/corner");
    Play(1);
    ComfirmCheat::Instance->txtLevel->Text("Vorim@zt");
    game.Tap("UIComfirmCheat/window/btnUnlock");
    ASSERT_TRUE(ComfirmCheat::Instance);
    ComfirmCheat::Instance->txtLevel->Text("vorim@zt");
    game.Tap("UIComfirmCheat/window/btnUnlock");
    Play(1);
    game.Tap("CheatQA/corner");
    const int gems = DataManager::m_DataCurrency().CurrentGem();
    game.Tap("CheatQA/window/list/row2");
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), gems + 100'000);
}

TEST_F(Testers, ALevelBringsTheHospitalsBeforeIt)
{
    const std::pair<int, int> cases[] = {{39, 1}, {41, 2}, {101, 3}, {281, 6}};
    OpenMap();
    for (const auto& [level, hospital] : cases)
    {
        UIController::InitUnlockLevel();
        UIUnlockLevel::Instance->txtLevel->Text(std::to_string(level));
        UIUnlockLevel::Instance->UnlockLevel();
        EXPECT_EQ(GameData::OnGetLevel(), level);
        EXPECT_EQ(DataManager::GetDataWorldmap(1).HospitalUnlocked(), hospital) << level;
    }
}

TEST_F(Testers, ALevelIsPlayedInItsOwnHospital)
{
    OpenMap();
    for (const auto& [level, map] : {std::pair{170, "MapHos4"}, {12, "MapHos1"}, {341, "MapHos6"}})
    {
        UIController::InitUnlockLevel();
        UIUnlockLevel::Instance->txtLevel->Text(std::to_string(level));
        UIUnlockLevel::Instance->UnlockLevel();
        ASSERT_TRUE(game.Until([map] { return Scenes::Current() == map; }, 60)) << level;
        Play(2);
        EXPECT_EQ(GameSetting::IDHospital(), LevelPreparation::HospitalOf(level));
    }
}

TEST_F(Testers, TheTourEndsWithTheThanks)
{
    OpenMap();
    for (int stop = 1; stop <= 20; ++stop)
    {
        PopupTour::Next();
        Play(0.2);
    }
    EXPECT_TRUE(FindFirst<UIThankUpdate>());
}

TEST_F(Testers, HeartsAreSetToTheMost)
{
    OpenMap();
    const auto& rows = TesterWindows().at(0).rows;
    for (const int hearts : {0, HeartController::GetMaxHeart() + 3})
    {
        DataManager::m_DataCurrency().SetHeart(hearts, false);
        std::ranges::find(rows, std::string("Add Heart"), &TesterCommand::name)->run();
        EXPECT_EQ(HeartController::GetCurrentHeart(), HeartController::GetMaxHeart());
    }
}
