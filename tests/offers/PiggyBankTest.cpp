#include "offers/RunningOffers.h"

#include "map/MapButtonController.h"
#include "offers/ButtonPiggyBank.h"
#include "offers/PiggyBankController.h"
#include "offers/PiggyBankManager.h"
#include "offers/TablePiggyBank.h"
#include "popups/UIController.h"
#include "store/IAPRewardController.h"

namespace
{
class PiggyBank : public RunningOffers
{
protected:
    PiggyBank() : row(GameConfigManager::Instance->tablePiggyBank.data)
    {
        row.Rank1 = 50;
        row.Rank2 = 100;
        row.GemLevel1 = 3;
        row.GemLevel2 = 5;
    }

    PiggyBankData& row;
};
}

TEST_F(PiggyBank, HardLevelsAddWholeGemsOnly)
{
    for (const auto& [difficulty, gems, added] :
         {std::tuple{1, 0, 3}, {2, 0, 4}, {3, 0, 6}, {1, 50, 5}, {2, 50, 7}, {3, 50, 10}})
    {
        GameSetting::DifficultLevel(difficulty);
        PiggyBankManager::Gem(gems);
        EXPECT_EQ(PiggyBankManager::GetAddGem(), added) << difficulty << " " << gems;
    }
}

TEST_F(PiggyBank, IsForSaleFromItsFirstAmountAndFullAtItsSecond)
{
    PiggyBankManager::Gem(46);
    PiggyBankManager::AddGem();
    EXPECT_FALSE(PiggyBankManager::CanAutoShowPopup());
    PiggyBankManager::AddGem();
    EXPECT_TRUE(PiggyBankManager::CanBuyPiggyBank());
    EXPECT_NEAR(PiggyBankManager::GetTimeCountDown(), row.Time1, 1);
    EXPECT_TRUE(PiggyBankManager::CanAutoShowPopup());
    EXPECT_FALSE(PiggyBankManager::CanAutoShowPopup());

    PiggyBankManager::Gem(99);
    PiggyBankManager::AddGem();
    EXPECT_EQ(PiggyBankManager::Gem(), row.Rank2);
    EXPECT_NEAR(PiggyBankManager::GetTimeCountDown(), row.Time2, 1);
    EXPECT_TRUE(PiggyBankManager::CanAutoShowPopup());
    Pass(row.Time2 + 1);
    EXPECT_FALSE(PiggyBankManager::CanShowButtonGamewin());
}

TEST_F(PiggyBank, IsEmptiedAtNightUnlessItIsForSale)
{
    PiggyBankManager::Gem(49);
    PiggyBankManager::GemCurrent = 49;
    PiggyBankManager::ResetData();
    EXPECT_EQ(PiggyBankManager::Gem(), 0);
    EXPECT_LT(PiggyBankManager::GemCurrent, 0); // nor does its button go on showing them

    PiggyBankManager::Gem(49);
    PiggyBankManager::AddGem();
    const int gems = PiggyBankManager::Gem();
    Pass(row.Time1 + 2 * kDay); // it ended two days ago
    PiggyBankManager::ResetData();
    EXPECT_EQ(PiggyBankManager::Gem(), gems);
    Pass(2 * kDay);
    PiggyBankManager::ResetData();
    EXPECT_EQ(PiggyBankManager::Gem(), 0);
}

TEST_F(PiggyBank, ItsNoticeShakesWhileItCanBeOpened)
{
    MapChain::Only({});
    PiggyBankManager::Gem(64);
    OpenMap();
    const auto notice =
        MapButtonController::FindButton(PiggyBankManager::kButton)->Get<ButtonPiggyBank>()->imgPiggyBankNoti;
    EXPECT_TRUE(notice->ActiveInTree());
    EXPECT_TRUE(game.Until([&] { return notice->Rotation() != 0; }, 2));
}

TEST_F(PiggyBank, SellsAllThatIsInIt)
{
    PiggyBankManager::Gem(64);
    UIController::InitUIPiggyBank();
    Play(1);
    const int had = Gems();
    game.Tap("UIPiggyBank/window/buy");
    Play(0.1);
    EXPECT_EQ(Gems(), had + 64);
    EXPECT_FALSE(PiggyBankController::Instance);
    EXPECT_TRUE(IAPRewardController::Instance);
    EXPECT_FALSE(PiggyBankManager::CanShowButton());
    PiggyBankManager::ResetDataPurchased();
    EXPECT_TRUE(PiggyBankManager::CanShowButton());
    EXPECT_EQ(PiggyBankManager::Gem(), 0);
}

TEST_F(PiggyBank, ExplainsItselfWhileItIsNotForSale)
{
    PiggyBankManager::Gem(10);
    UIController::InitUIPiggyBank();
    Play(1);
    game.Tap("UIPiggyBank/window/buy");
    Play(0.1);
    EXPECT_TRUE(Interface().IsActivePopup(UIConstants::UIPiggyBankInfo));
}
