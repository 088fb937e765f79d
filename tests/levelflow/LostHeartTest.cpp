#include "levelflow/LostHeartController.h"

#include "../popups/RunningGame.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nManager.h"
#include "foundation/TableGameConfig.h"
#include "net/NetworkLink.h"
#include "popups/ItemReward.h"
#include "scene/Templates.h"
#include "services/MaxController.h"
#include "store/StoreSmallController.h"

namespace
{
class Lives : public RunningGame
{
protected:
    void SetUp() override
    {
        TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
        config.MaxHeart = 5;
        config.HeartPrice = 20;
        config.RestoreTime = 1800;
        config.HeartAdsQuantity = 2;
        config.HeartAdsTime = 60;
    }
    void Open(int hearts, int gems)
    {
        DataManager::m_DataCurrency().CurrentHeart(hearts);
        DataManager::m_DataCurrency().CurrentGem(gems);
        UIController::InitUILostHeart();
        Play();
    }
    static LostHeartController& Popup() { return *LostHeartController::Instance; }
};
}

TEST_F(Lives, CountDownToTheNextOneAndStopWhenAllAreThere)
{
    const DateTime start = DateTime::LocalNow();
    DataManager::m_DataCurrency().SetString("KeyTimeHeart", DateTimeUtils::ToStringFormatExact(start));
    Open(4, 0);
    Play(10.1);
    EXPECT_EQ(Popup().txtTimeCountdown->Text(), "Next life in 00:29:50");
    EXPECT_TRUE(Popup().groupBuy->Active());
    HeartController::AddHeart(1, true);
    EXPECT_EQ(Popup().txtHeartQuantity->Text(), "5");
    EXPECT_FALSE(Popup().groupBuy->Active());
    EXPECT_FALSE(Popup().groupWatchAds->Active());
    EXPECT_TRUE(Popup().groupOK->Active());
}

TEST_F(Lives, OneCostsItsPriceInGems)
{
    Open(4, 30);
    Play(1);
    Popup().btnBuy->Click();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 5);
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 10);
    EXPECT_FALSE(LostHeartController::Instance);
}

TEST_F(Lives, WithTooFewGemsThePopupComesBackAfterTheStore)
{
    Open(1, 19);
    Play(1);
    Popup().btnBuy->Click();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 1);
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 19);
    Play(1);
    game.Tap("UIStoreSmall/window/close");
    Play(0.1);
    EXPECT_TRUE(LostHeartController::Instance);
}

TEST_F(Lives, AdvertsHaveADailyNumberAndADistance)
{
    EXPECT_TRUE(LostHeartController::CanShowBtnWatchAds());
    LostHeartController::SaveHeartAdsState();
    EXPECT_FALSE(LostHeartController::CanShowBtnWatchAds());
    Clocks::Step(60);
    EXPECT_TRUE(LostHeartController::CanShowBtnWatchAds());
    LostHeartController::SaveHeartAdsState();
    Clocks::Step(3600);
    EXPECT_FALSE(LostHeartController::CanShowBtnWatchAds());
}

TEST_F(Lives, AnAdvertGivesThemAndCounts)
{
    NetworkLink::SetByHand(true);
    MaxController::Instance->DoInit();
    GameConfigManager::Instance->tableGameConfig.HeartAdsReward = 2;
    Open(1, 0);
    Play(1);
    Popup().btnWatchAds->Click();
    Play(10);
    EXPECT_EQ(HeartController::GetCurrentHeart(), 3);
    EXPECT_FALSE(LostHeartController::CanShowBtnWatchAds());
}

TEST_F(Lives, ARewardShowsItsAmountByItsKind)
{
    const auto reward = Templates::Create("ui/reward-item")->Get<ItemReward>();
    const auto shown = [&](REWARD_TYPE type, int quantity)
    {
        reward->SetTextReward(type, quantity);
        return reward->numberBoost->Text();
    };
    EXPECT_EQ(shown(REWARD_TYPE::COIN, 0), "0");
    EXPECT_EQ(shown(REWARD_TYPE::ROCKET, 2), "x2");
    EXPECT_EQ(shown(REWARD_TYPE::INFINITY_HEART, 5400), "1.5h");
    EXPECT_EQ(shown(REWARD_TYPE::AVATAR, 7), "1.5h"); // its quantity is an id: what stands there stays
}

TEST_F(Lives, AreNotCalledFullWhenMoreAreAllowed)
{
    GameConfigManager::Instance->tableGameConfig.MaxHeart = 8; // as new tables may say
    Open(5, 0);
    EXPECT_NE(LostHeartController::Instance->txtTimeCountdown->Text(), I18nManager::GetTextI18n("Heart_full"));
}

TEST_F(Lives, AClockThatWasAheadDelaysNothing)
{
    const std::string nextMonth = DateTimeUtils::ToStringFormatExact(DateTime::LocalNow().AddSeconds(3e6));
    DataManager::GetDataModel().common.SetString("heart_ads_next_time", nextMonth);
    DataManager::m_DataCurrency().SetString("KeyTimeHeart", nextMonth);
    Open(4, 0);
    EXPECT_TRUE(LostHeartController::CanShowBtnWatchAds());
    EXPECT_EQ(Popup().txtTimeCountdown->Text(), "Next life in 00:30:00");
}
