#include "../engine/TemporaryFolder.h"
#include "data/DataIAP.h"
#include "data/DataLoginUtils.h"
#include "popups/WarningController.h"
#include "store/IAPRewardController.h"
#include "store/PackOffer.h"
#include "store/PackSale.h"
#include "store/PaidPacks.h"
#include "store/PurchaseReports.h"
#include "store/RunningStore.h"
#include "store/TableStore.h"

#include <csignal>
#include <sys/resource.h>

namespace
{
using Answer = StandInShop::Answer;

class PurchaseFront : public RunningStore
{
protected:
    PurchaseFront() { HaveBought(); }

    void Buy(const StoreItemData& pack, Answer answer)
    {
        StandInShop::answer = answer;
        PackSale{.pack = pack}.Buy();
        Play();
    }
    // Whatever waited for a purchase is forgotten.
    void StartAgain()
    {
        IAPController::Instance->Object()->Destroy();
        GameObject::Create("IAPController")->Add<IAPController>();
        IAPController::DoInit();
        Play();
    }
    static bool Warns() { return Interface().IsActivePopup(UIConstants::UIWarning); }
};
}

TEST_F(PurchaseFront, APurchaseGivesWhatWasSoldAndCounts)
{
    const int had = Gems();
    const StoreItemData pack = Catalogue().Gem[1];
    Buy(pack, Answer::Bought);
    EXPECT_EQ(Gems(), had + pack.ListReward[0]);
    EXPECT_TRUE(IAPRewardController::Instance);
    EXPECT_EQ(DataManager::m_DataCurrency().TotalBuyIAP(), 2);
    EXPECT_FLOAT_EQ(GameSetting::TotalBuyIAP(), pack.Price);
    EXPECT_EQ(PurchaseReports::totalCountBuyIAP(), 1);
}

TEST_F(PurchaseFront, OneThatFailsOrIsCancelledSaysThatNothingWasPaid)
{
    for (const auto answer : {Answer::Cancelled, Answer::Failed})
    {
        Buy(Catalogue().Gem[0], answer);
        ASSERT_TRUE(Warns());
        const auto warning = Interface().GetActiveUIPopup(UIConstants::UIWarning).As<WarningController>();
        EXPECT_TRUE(warning->objPurcharfail->Active());
        warning->OnHide(true);
        Play();
    }
    EXPECT_EQ(Gems(), 100);
    EXPECT_FALSE(IAPRewardController::Instance);
}

TEST_F(PurchaseFront, TwoAtOnceAreNotMixedUp)
{
    const auto& gems = Catalogue().Gem;
    StandInShop::answer = Answer::Late;
    PackSale{.pack = gems[0]}.Buy();
    PackSale{.pack = gems[1]}.Buy();
    StandInShop::Pay(gems[1].Bundle); // which tells of all that is open
    Play();
    EXPECT_EQ(Gems(), 100 + gems[0].ListReward[0] + 2 * gems[1].ListReward[0]);
}

TEST_F(PurchaseFront, WhatNobodyWaitsForAnyMoreComesOnceWithItsRecord)
{
    StoreItemData recorded;
    PackOffer::Add({.name = "SpecialOffer",
                    .changeType = "SpecialOffer",
                    .setPurchased = [&](const StoreItemData& pack) { recorded = pack; }});
    const StoreItemData offer = Catalogue().SpecialOffer[0];
    Buy(offer, Answer::Late);
    EXPECT_EQ(Gems(), 100);
    const std::string open = Preferences::GetString("StandInShopOrders");
    StartAgain();
    EXPECT_EQ(Gems(), 100 + offer.Rewards[1].quantity);
    EXPECT_EQ(recorded.Bundle, offer.Bundle);
    EXPECT_FALSE(IAPRewardController::Instance); // not before he is on the map
    EXPECT_EQ(PaidPacks::All().size(), 1U);      // his other devices hear of it

    Preferences::SetString("StandInShopOrders", open); // a store may tell an order twice
    StartAgain();
    EXPECT_EQ(Gems(), 100 + offer.Rewards[1].quantity);

    OpenMap();
    Play(1);
    EXPECT_TRUE(IAPRewardController::Instance);
}

// They listed nothing, or purchases by numbers of their own, and noted each device's orders apart.
TEST_F(PurchaseFront, WhatOlderVersionsHaveSoldStaysKnown)
{
    DataIAP& saved = DataManager::GetDataModel().iap;
    saved.SetInt(DataKey::IAPKey::NoAds, 1);
    EXPECT_EQ(PaidPacks::All().size(), 1U);
    saved.SetString("PaidPacks", R"([{"id":1234,"product":"hospital.gem01"}])");
    EXPECT_EQ(PaidPacks::All().size(), 2U);
    Preferences::SetString("DeliveredOrders", " 76  5 ");
    for (const auto& [order, isKnown] : {std::pair("1234", true), {"76", true}, {"5", true}, {"6", false}})
        EXPECT_EQ(PaidPacks::Has(order), isKnown) << order;
    Buy(Catalogue().NoAds[0], Answer::Bought);
    EXPECT_EQ(PaidPacks::All().size(), 3U);
}

TEST_F(PurchaseFront, TheShopKeepsAnOrderUntilItsGoodsAreOnTheDisk)
{
    const TemporaryFolder folder;
    Preferences::Open(folder / "preferences.db");
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    const rlimit full{100'000, limit.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full); // as good as a full disk
    Preferences::SetString("other things", std::string(1'000'000, 'x'));
    const auto isOpen = [] { return Preferences::GetString("StandInShopOrders").size() > 2; };
    const int had = Gems();
    Buy(Catalogue().Gem[1], Answer::Bought);
    EXPECT_TRUE(isOpen());

    setrlimit(RLIMIT_FSIZE, &limit);
    IAPController::AskForOrders();
    Play();
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(Gems(), had + Catalogue().Gem[1].ListReward[0]) << "once";
    Preferences::Close();
}

TEST_F(PurchaseFront, ALateAnswerWaitsForTheMap)
{
    const StoreItemData gems = Catalogue().Gem[0];
    Buy(gems, Answer::Late);
    TestGame::game.open("Level8");
    Play(1);
    ASSERT_TRUE(GameSetting::LevelRuns());
    IAPController::AskForOrders();
    Play(0.1);
    Buy(gems, Answer::Failed);
    Play(3);
    EXPECT_EQ(Gems(), 100 + gems.ListReward[0]);
    EXPECT_TRUE(Interface().IsNoActivePopup());
    OpenMap();
    Play(1);
    EXPECT_TRUE(Warns() || IAPRewardController::Instance);
    Interface().ClearAllPopWindows();
    Play(1);
    EXPECT_TRUE(Warns() || IAPRewardController::Instance) << "the other one";
}

TEST_F(PurchaseFront, WhatWasPaidForComesThoughNobodySellsItAnyMore)
{
    const StoreItemData gems = Catalogue().Gem[2];
    Buy(gems, Answer::Late);
    Play(1.1);
    Buy(gems, Answer::Late);
    GameConfigManager::Instance->tableStore = std::make_shared<TableStore>();
    StartAgain();
    EXPECT_EQ(Gems(), 100 + 2 * gems.ListReward[0]);
}

TEST_F(PurchaseFront, AnOrderWaitsForWhoHasPaid)
{
    DataLoginUtils::SyncUserId(7);
    const StoreItemData gems = Catalogue().Gem[0];
    Buy(gems, Answer::Late);
    DataLoginUtils::SyncUserId(8);
    StartAgain();
    EXPECT_EQ(Gems(), 100);
    DataLoginUtils::SyncUserId(7);
    IAPController::AskForOrders();
    Play();
    EXPECT_EQ(Gems(), 100 + gems.ListReward[0]);
}

TEST_F(PurchaseFront, AnOfferOutsideTheCatalogueIsFoundByItsProduct)
{
    StoreItemData bank = Catalogue().Gem[0];
    bank.Name = "PiggyBank";
    bank.Bundle = "hospital.piggy99";
    StandInShop::Pay(bank.Bundle);
    Play();
    EXPECT_EQ(Gems(), 100); // this version doesn't know it; the next one does
    PackOffer::Add({.name = "PiggyBank", .changeType = "PiggyBank", .find = [&](const std::string& product) {
                        return product == bank.Bundle ? std::optional(bank) : std::nullopt;
                    }});
    StartAgain();
    EXPECT_EQ(Gems(), 100 + bank.ListReward[0]);
}

TEST_F(PurchaseFront, AnOfferGoesAndItsOpenerWaitsForTheRewards)
{
    int went = 0;
    UIController::InitUILostHeart({}, {}, {}, [&] { ++went; });
    Play();
    const auto popup = Interface().GetActiveUIPopup(UIConstants::UILostHeart);
    PackSale{.pack = Catalogue().Gem[0], .seller = popup}.Buy();
    Play();
    EXPECT_FALSE(popup);
    EXPECT_EQ(went, 0);
    IAPRewardController::Instance->OnHide(true);
    EXPECT_EQ(went, 1);
}

TEST_F(PurchaseFront, TheFirstPurchaseCountsTwiceWhereItSaysSo)
{
    DataManager::m_DataCurrency().TotalBuyIAP(0);
    const StoreItemData gems = Catalogue().Gem[0];
    StoreItemData cheaper = gems, avatar = gems;
    cheaper.Sale = 30;
    avatar.Rewards = {{REWARD_TYPE::AVATAR, 3}};
    EXPECT_EQ(PackSale::Rewards(gems)[0].quantity, 2 * gems.ListReward[0]);
    EXPECT_EQ(PackSale::Rewards(cheaper)[0].quantity, gems.ListReward[0]);
    EXPECT_EQ(PackSale::Rewards(avatar)[0].quantity, 3);
    Buy(gems, Answer::Bought);
    EXPECT_EQ(Gems(), 100 + 2 * gems.ListReward[0]);
    EXPECT_EQ(PackSale::Rewards(gems)[0].quantity, gems.ListReward[0]);
}

TEST_F(PurchaseFront, PricesAreWrittenInThePlayersMoney)
{
    const struct
    {
        double price;
        const char *currency, *text;
    } cases[] = {{4.99, "USD", "$4.99"}, {1234.5, "EUR", "€1,234.50"}, {25000, "VND", "₫25,000"},
                 {5, "USD", "$05"},      {0.99, "XYZ", "XYZ0.99"},     {1000, "CHF", "fr.1,000"}};
    for (const auto& [price, currency, text] : cases)
        EXPECT_EQ(IAPController::PriceText({.price = price, .currency = currency}), text);
    EXPECT_EQ(GameSetting::getIAPPriceText("hospital.gem01"), "$0.99");
}
