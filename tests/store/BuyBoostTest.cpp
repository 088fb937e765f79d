#include "store/BuyBoostController.h"

#include "foundation/EventManager.h"
#include "gameplay/UIGameplay.h"
#include "levelflow/RunningLevel.h"
#include "store/StoreSmallController.h"

namespace
{
class BuyBoost : public RunningLevel
{
protected:
    BuyBoost()
    {
        OpenLevel(12);
        Own(BOOST_TYPE::Freeze, 0);
    }
    static int Price() { return SharedTables::Booster(BOOST_TYPE::Freeze).Price; }
};
}

TEST_F(BuyBoost, OneThatIsMissingInALevelIsBoughtAndUsedAtOnce)
{
    Currency().CurrentGem(Price() + 7);
    Tap("UIGameplay/boosters/freeze");
    EXPECT_TRUE(GameSetting::isPauseGame);
    Tap("UIBuyBoost/window/buy");
    Play(0.2);
    EXPECT_FALSE(BuyBoostController::Instance);
    EXPECT_EQ(Currency().CurrentGem(), 7);
    EXPECT_EQ(UIGameplay::Instance->txtGem->Text(), "7");
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::Freeze), 0);
    EXPECT_TRUE(GameSetting::isUsingFreeze);
    EXPECT_TRUE(GameSetting::LevelRuns());

    EventManager::RaiseOnUpdateUIBoostEvent(); // another one was bought
    Play(0.2);
    EXPECT_TRUE(GameSetting::isUsingFreeze);
}

TEST_F(BuyBoost, WithoutGemsTheSmallStoreOpensAndNothingIsSpent)
{
    Currency().CurrentGem(Price() - 1);
    Tap("UIGameplay/boosters/freeze");
    Tap("UIBuyBoost/window/buy");
    Play(1);
    ASSERT_TRUE(StoreSmallController::Instance);
    EXPECT_EQ(StoreSmallController::Instance->txtContent->Text(), "You need 1 more gem");
    EXPECT_TRUE(BuyBoostController::Instance);
    EXPECT_EQ(Currency().CurrentGem(), Price() - 1);
    Tap("UIStoreSmall/window/close");
    Tap("UIBuyBoost/window/close");
    EXPECT_TRUE(GameSetting::LevelRuns());
}
