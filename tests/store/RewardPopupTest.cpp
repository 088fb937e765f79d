#include "store/IAPRewardController.h"

#include "foundation/RewardGrants.h"
#include "popups/TopbarManager.h"
#include "store/RunningStore.h"

namespace
{
using enum REWARD_TYPE;

class RewardPopup : public RunningStore
{
protected:
    RewardPopup()
    {
        DataManager::m_DataCurrency().CurrentGem(100);
        OpenMap();
    }
    void Open(const std::vector<GameRewardItem>& rewards)
    {
        RewardGrants::SaveListGameRewardItem(rewards, "Test", TYPE_ECONOMY::EARN, "Test", false);
        IAPRewardController::Open(rewards, [this] { ++closed; });
    }
    static IAPRewardController& Popup() { return *IAPRewardController::Instance; }
    static std::string Gems() { return TopbarManager::Instance->topbarMapController->txtGem->Text(); }

    int closed = 0;
};
}

TEST_F(RewardPopup, CountersMoveWhenTheRewardsLand)
{
    Open({{GEM, 50}, {COIN, 10}, {ROCKET, 2}});
    Play(0.5);
    EXPECT_EQ(Popup().listRewardItem.size(), 3u);
    EXPECT_FALSE(Popup().goClaim->Active());
    EXPECT_FALSE(game.CanTap("UISetting")); // what lies behind it is covered
    Play(1.5);
    EXPECT_EQ(Popup().listRewardItem[0]->txtQuantity->Text(), "50");
    EXPECT_TRUE(Popup().listRewardItem[0]->txtQuantity->Object()->Active());
    EXPECT_EQ(Gems(), "100");
    game.Back();
    game.Tap("claim/button");
    Play(0.1);
    EXPECT_EQ(Gems(), "100");
    EXPECT_TRUE(game.Until([] { return !IAPRewardController::Instance; }, 6));
    EXPECT_EQ(Gems(), "150");
    EXPECT_EQ(closed, 1);
    EXPECT_TRUE(TopbarManager::Instance->topbarStates.empty());
}

TEST_F(RewardPopup, WithoutRewardsItsOpenerGoesOnAtOnce)
{
    Open({});
    EXPECT_FALSE(IAPRewardController::Instance);
    EXPECT_EQ(closed, 1);
}

TEST_F(RewardPopup, HidingItTwiceTakesAwayOneStateOfTheTopBar)
{
    UIController::InitUILostHeart();
    Play();
    Open({{GEM, 1}});
    Play();
    IAPRewardController& popup = Popup(); // there until the frame ends
    popup.OnHide(true);
    popup.OnHide(true);
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(TopbarManager::Instance->topbarStates.size(), 1u);
}

TEST_F(RewardPopup, ASecondDeliveryJoinsTheFirst)
{
    Open({{GEM, 1}});
    Play(2);
    game.Tap("claim/button");
    Play(0.2);
    Open({{GEM, 2}});
    Play(2);
    EXPECT_EQ(Popup().listRewardItem.size(), 1u);
    EXPECT_EQ(closed, 0);
    game.Tap("claim/button");
    EXPECT_TRUE(game.Until([] { return !IAPRewardController::Instance; }, 6));
    EXPECT_EQ(closed, 2);
}

TEST_F(RewardPopup, ManyRewardsStillFit)
{
    Open(std::vector<GameRewardItem>(18, {ROCKET, 1}));
    Play(2);
    const auto& root = *Popup().rootReward;
    for (const auto& cell : Popup().listRewardItem)
        EXPECT_LT(std::abs(cell->Object()->Position().x - root.Position().x) + 0.5f, 8) << cell->Path();
}
