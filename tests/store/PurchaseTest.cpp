#include "store/Purchase.h"

#include "store/RunningStore.h"

TEST_F(RunningStore, APurchaseIsPaidAndDeliveredOrChangesNothing)
{
    DataCurrency& purse = DataManager::m_DataCurrency();
    purse.CurrentGem(30);
    const int hadRockets = purse.GetBoost(BOOST_TYPE::Rocket);
    const Purchase rockets{.price = 20, .changeType = "Test", .detail = "", .rewards = {{REWARD_TYPE::ROCKET, 2}}};
    EXPECT_TRUE(rockets.Buy());
    EXPECT_EQ(purse.CurrentGem(), 10);
    EXPECT_EQ(rockets.Missing(), 10);
    EXPECT_FALSE(rockets.Buy());
    EXPECT_EQ(purse.CurrentGem(), 10);
    EXPECT_EQ(purse.GetBoost(BOOST_TYPE::Rocket), hadRockets + 2);
}
