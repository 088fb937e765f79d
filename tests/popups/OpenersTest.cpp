#include "RunningGame.h"
#include "foundation/GameConfigManager.h"
#include "foundation/SharedRows.h"
#include "foundation/TableGameConfig.h"
#include "levelflow/SellectLevel.h"

TEST_F(RunningGame, TheLevelPopupHasTwoForms)
{
    GameConfigManager::Instance->tableGameConfig.ControlUpgrade_ABTest = 1;
    UIController::InitUISellectLevel();
    ASSERT_TRUE(SellectLevel::Instance);
    EXPECT_EQ(SellectLevel::Instance->Object()->Name(), "UISellectLevel_1");
}
