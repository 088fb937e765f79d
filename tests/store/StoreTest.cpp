#include "store/StoreController.h"

#include "foundation/SharedTables.h"
#include "foundation/TableGameConfig.h"
#include "popups/TopbarManager.h"
#include "store/CoinConvert.h"
#include "store/IAPRewardController.h"
#include "store/PackOffer.h"
#include "store/PackReward.h"
#include "store/PackSale.h"
#include "store/RunningStore.h"
#include "store/StoreAISmallController.h"
#include "store/StoreBigItemController.h"
#include "store/StoreBoostItem.h"
#include "store/StoreFreeGemItem.h"
#include "store/StorePacks.h"
#include "store/StoreSmallController.h"
#include "store/StoreSmallItemController.h"
#include "store/TableStore.h"

namespace
{
class Store : public RunningStore
{
protected:
    Store() { OpenMap(); }

    void Open(StoreTab tab)
    {
        UIController::InitUIStore([tab](Ref<StoreController> store) { store->OnClickBtnTab(tab); });
        Play(2);
    }
    static StoreController& Popup() { return *StoreController::Instance; }
    static int Shown() { return Popup().groupPack->ChildCount(); }
    static void Offer(const char* name, const std::vector<StoreItemData>& packs)
    {
        PackOffer::Add(
            {.name = name, .changeType = name, .canShow = [] { return true; }, .data = [=] { return packs[0]; }});
    }
    static std::vector<std::string> Names(const std::vector<StoreItemData>& packs)
    {
        std::vector<std::string> names;
        for (const auto& pack : packs)
            names.push_back(pack.Name);
        return names;
    }
};
using Amounts = std::vector<int>;

Amounts AmountsOf(const std::vector<StoreItemData>& packs)
{
    Amounts amounts;
    for (const auto& pack : packs)
        amounts.push_back(pack.ListReward[0]);
    return amounts;
}

std::vector<StoreItemData> PacksOf(const Amounts& amounts)
{
    std::vector<StoreItemData> packs;
    for (const int amount : amounts)
    {
        packs.emplace_back().ListReward = {amount};
        packs.back().Rewards = {{REWARD_TYPE::GEM, amount}};
    }
    return packs;
}
}

TEST_F(Store, EachTabSellsItsThings)
{
    HaveBought();
    Open(StoreTab::Gems);
    EXPECT_EQ(Shown(), 2);
    const auto gems = Popup().groupGem->GetAllBelow<StoreSmallItemController>();
    ASSERT_EQ(gems.size(), 3u);
    EXPECT_EQ(gems[0]->txtRewardQuantity->Text(), "+" + std::to_string(Catalogue().Gem[0].ListReward[0]));
    EXPECT_EQ(gems[0]->txtPrice->Text(), "$0.99");
    game.Tap("UIStore/tabs/tab1");
    Play(2);
    EXPECT_EQ(Popup().groupGem->ChildCount(), 0);
    const int coins = DataManager::GetWorldmapCoin(1);
    Popup().groupCoin->GetBelow<StoreSmallItemController>()->btnBuyGem->Click();
    EXPECT_EQ(Gems(), 100 - Catalogue().Coin[0].PriceGem);
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), coins + Catalogue().Coin[0].ListReward[0]);
}

TEST_F(Store, WhoLacksGemsIsShownWhatCoversThem)
{
    SetLevel(20);
    Gems(0);
    Open(StoreTab::Boosters);
    const auto booster = Popup().groupBoost->GetBelow<StoreBoostItem>();
    booster->btnBuy->Click();
    Play(2);
    EXPECT_EQ(Popup().groupBoost->ChildCount(), 0);
    EXPECT_GT(Popup().groupGem->ChildCount(), 0);
    EXPECT_EQ(Gems(), 0);
}

TEST_F(Store, BoostersStandInTheirOrderAndOpenWithTheLevel)
{
    SetLevel(5);
    Open(StoreTab::Boosters);
    const auto rows = Popup().groupBoost->GetAllBelow<StoreBoostItem>();
    for (int place = 0; const auto& row : rows)
    {
        EXPECT_GT(row->itemData.Pos, place);
        place = row->itemData.Pos;
        EXPECT_EQ(row->btnBuy->Object()->Active(), row->itemData.LevelUnlock <= 5) << row->itemData.Boost;
    }
    rows[0]->btnBuy->Click();
    EXPECT_EQ(Gems(), 100 - rows[0]->itemData.Price);
}

TEST_F(Store, WhoeverOwnsABedMakerIsOfferedNothingThatMakesBeds)
{
    SetLevel(20);
    const auto sellsIt = [&]
    {
        Open(StoreTab::Boosters);
        const auto rows = Popup().groupBoost->GetAllBelow<StoreBoostItem>();
        const bool sells =
            std::ranges::any_of(rows, [](const auto& row) { return row->itemData.Boost == "CleanMachine"; });
        Popup().OnHide(true);
        Play(2);
        return sells;
    };
    EXPECT_TRUE(sellsIt());
    GameData::SetDeviceAuto(1, 1);
    EXPECT_FALSE(sellsIt());
}

TEST_F(Store, TheFirstRocketIsFree)
{
    SetLevel(20);
    Open(StoreTab::Boosters);
    const auto rows = Popup().groupBoost->GetAllBelow<StoreBoostItem>();
    const auto rocket =
        *std::ranges::find(rows, std::string("Rocket"), [](const auto& row) { return row->itemData.Boost; });
    const int owned = DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::Rocket);
    TutorialManage::isOff = false; // which would count as having taken it
    for (const int paid : {0, rocket->itemData.Price})
    {
        Play(1);
        rocket->btnBuy->Click();
        EXPECT_EQ(Gems(), 100 - paid);
    }
    EXPECT_EQ(DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::Rocket), owned + 2);
}

TEST_F(Store, TheFirstPurchaseEndsTheDoubledAmountsAndTheBanner)
{
    Open(StoreTab::Gems);
    const int amount = Catalogue().Gem[0].ListReward[0];
    EXPECT_TRUE(Popup().objFP->Active());
    const auto row = Popup().groupGem->GetBelow<StoreSmallItemController>();
    EXPECT_EQ(row->txtRewardQuantity->Text(), std::to_string(2 * amount));
    EXPECT_EQ(row->txtPriceGemOld->Text(), std::to_string(amount));
    row->btnBuy->Click();
    Play();
    EXPECT_EQ(Gems(), 100 + 2 * amount);
    EXPECT_FALSE(Popup().objFP->Active());
    EXPECT_FALSE(Popup().groupGem->GetBelow<StoreSmallItemController>()->txtPriceGemOld->Object()->Active());
}

TEST_F(Store, TheLongShelfHoldsEverythingAndScrollsToItsParts)
{
    Open(StoreTab::Gems);
    Popup().UpdateUIFull();
    Play(3);
    EXPECT_EQ(Popup().groupGem->ChildCount(), static_cast<int>(Catalogue().Gem.size()));
    EXPECT_EQ(Popup().groupCoin->ChildCount(), static_cast<int>(Catalogue().Coin.size()));
    EXPECT_EQ(Shown(), static_cast<int>(StorePacks::All().size()));
    const float before = Popup().scrollRect->Position().x;
    game.Tap("UIStore/tabs/tab1");
    Play(1);
    EXPECT_GT(Popup().scrollRect->Position().x, before);
    EXPECT_TRUE(Popup().isShowFull);
}

TEST_F(Store, OffersThatAreOpenComeFirst)
{
    const TableStore& table = Catalogue();
    using Expected = std::vector<std::string>;
    EXPECT_EQ(Names(StorePacks::Selection()), (Expected{"Pack01", "Pack02"}));
    Offer("SpecialOffer", table.SpecialOffer);
    EXPECT_EQ(Names(StorePacks::Selection()), (Expected{"SpecialOffer", "Pack02"}));
    Offer("StartingPack", table.StarterPack);
    Offer("GreatDeals", table.GreatDeals);
    EXPECT_EQ(Names(StorePacks::Selection()), (Expected{"GreatDeals", "StartingPack"}));
    EXPECT_EQ(Names(StorePacks::All()),
              (Expected{"GreatDeals", "StartingPack", "SpecialOffer", "Pack01", "Pack02", "Pack03", "Pack04"}));
}

TEST_F(Store, AnOfferThatWasBoughtLeavesItsPlace)
{
    static bool open = true;
    PackOffer::Add({.name = "SpecialOffer",
                    .changeType = "SpecialOffer",
                    .setPurchased = [](const StoreItemData&) { open = false; },
                    .canShow = [] { return open; },
                    .data = [] { return Catalogue().SpecialOffer[0]; },
                    .secondsLeft = [] { return 3661; }});
    Open(StoreTab::Gems);
    const auto offer = Popup().groupPack->GetBelow<StoreBigItemController>();
    EXPECT_EQ(offer->txtCountdownTime->Text(), "01:01:01");
    EXPECT_TRUE(offer->groupReward1->Child(0)->Get<PackReward>());
    offer->btnBuy->Click();
    Play();
    EXPECT_EQ(Popup().groupPack->GetBelow<StoreBigItemController>()->data.Name, "Pack01");
}

TEST_F(Store, ThreePacksCoverWhatIsMissing)
{
    const auto packs = PacksOf({100, 550, 1200, 2500, 6000});
    EXPECT_EQ(AmountsOf(StorePacks::Covering(packs, 0)), (Amounts{100, 550, 1200}));
    EXPECT_EQ(AmountsOf(StorePacks::Covering(packs, 500)), (Amounts{550, 1200, 2500}));
    EXPECT_EQ(AmountsOf(StorePacks::Covering(packs, 6000)), (Amounts{6000}));
    EXPECT_EQ(AmountsOf(StorePacks::Covering(packs, 9000)), (Amounts{1200, 2500, 6000}));
}

TEST_F(Store, TheSmallOneShowsTwoPacksByWhatIsMissing)
{
    GameConfigManager::Instance->tableStore->Gem = PacksOf({80, 500, 1200, 2500});
    const struct
    {
        int missing;
        bool hasBought;
        Amounts shown;
    } cases[] = {{100, false, {80, 500}}, {100, true, {500, 1200}},   {50, true, {80, 500}},    {50, false, {80, 500}},
                 {3000, true, {80, 500}}, {2000, true, {1200, 2500}}, {2000, false, {80, 2500}}};
    for (const auto& [missing, hasBought, shown] : cases)
    {
        DataManager::m_DataCurrency().TotalBuyIAP(hasBought);
        EXPECT_EQ(AmountsOf(StorePacks::TwoFor(missing)), shown) << missing << hasBought;
    }
}

TEST_F(Store, MissingCoinsCostWholeGems)
{
    GameConfigManager::Instance->tableGameConfig.convert_GemToCoin = 100;
    for (const auto& [coins, gems] : {std::pair{150, 2}, {250, 2}, {50, 1}, {149, 1}, {1, 1}, {350, 4}})
        EXPECT_EQ(CoinConvert::GemsFor(coins), gems) << coins;
}

TEST_F(Store, GemsPayForCoinsThatWereCountedBefore)
{
    DataManager::GetDataWorldmap(1).CurrentCoin(300);
    bool upgraded = false;
    UIController::InitUIStoreAISmall([&](Ref<StoreAISmallController> store)
                                     { store->OutOfGem(0, 100, [&] { upgraded = true; }); });
    Play(1);
    DataManager::GetDataWorldmap(1).AddCoin(1000, true); // bought meanwhile
    game.Tap("convert/swap");
    Play(0.1);
    EXPECT_TRUE(upgraded);
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), 1000);
    EXPECT_EQ(Gems(), 100 - CoinConvert::GemsFor(100));
    EXPECT_FALSE(StoreAISmallController::Instance);
    EXPECT_TRUE(TopbarManager::Instance->topbarStates.empty());
}

TEST_F(Store, WithoutGemsTheSwapLeadsToTheStore)
{
    Gems(0);
    int closed = 0;
    UIController::InitUIStoreAISmall([](Ref<StoreAISmallController> store) { store->OutOfGem(0, 5000, {}); }, {}, {},
                                     [&] { ++closed; });
    Play(1);
    game.Tap("convert/swap");
    Play(2);
    ASSERT_TRUE(StoreController::Instance);
    EXPECT_EQ(closed, 0);
    game.Tap("UIStore/close");
    EXPECT_EQ(closed, 1);
}

TEST_F(Store, WhoRanShortComesBackToWhereHeWas)
{
    StandInShop::answer = StandInShop::Answer::AskThePlayer;
    DataManager::m_DataCurrency().CurrentHeart(1);
    Gems(0);
    UIController::InitUILostHeart();
    const std::vector<std::string> taps{"UILostHeart/window/offers/buy",
                                        "UIStoreSmall/window/items/item/price",
                                        "ShopPanel/panel/no",
                                        "UIWarning/window/purchaseFailed/failedOk",
                                        "UIStoreSmall/window/items/item/price",
                                        "ShopPanel/panel/yes",
                                        "UIIAPReward/claim/button",
                                        "UILostHeart/window/offers/buy"};
    for (const std::string& tap : taps)
    {
        ASSERT_TRUE(game.Until([&] { return game.CanTap(tap); }, 8)) << tap;
        Play(0.5); // nobody taps what is still popping up
        game.Tap(tap);
    }
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentHeart(), 2);
    EXPECT_EQ(Gems(), 2 * Catalogue().Gem[0].ListReward[0] - GameConfigManager::Instance->tableGameConfig.HeartPrice);
    Play(0.1);
    EXPECT_TRUE(TopbarManager::Instance->topbarStates.empty());
}

TEST_F(Store, BackAtThePaymentKeepsTheStore)
{
    StandInShop::answer = StandInShop::Answer::AskThePlayer;
    Open(StoreTab::Gems);
    const auto item = Popup().groupGem->GetBelow<StoreSmallItemController>();
    item->btnBuy->Click();
    item->btnBuy->Click(); // a second finger
    Play(0.5);
    EXPECT_TRUE(game.CanTap("ShopPanel/panel/no"));
    game.Back();
    Play(0.5);
    EXPECT_FALSE(game.CanTap("ShopPanel/panel/no"));
    EXPECT_TRUE(StoreController::Instance);
}

TEST_F(Store, FreeGemsComeBackAfterTheirTime)
{
    Open(StoreTab::Gems);
    const auto row = Popup().groupGem->GetBelow<StoreFreeGemItem>();
    ASSERT_TRUE(row->btnBuy->Object()->Active());
    row->btnBuy->Click();
    row->btnBuy->Click();
    const int gems = row->itemData.ListReward[0];
    EXPECT_EQ(Gems(), 100 + gems);
    EXPECT_NEAR(StoreFreeGemItem::GetTimeCountDown(), row->itemData.Time, 1);
    Clocks::SetUtc(Clocks::Utc() - 30 * 24 * 3600); // set back by a month
    EXPECT_NEAR(StoreFreeGemItem::GetTimeCountDown(), row->itemData.Time, 1);
    Clocks::Step(row->itemData.Time + 1);
    Play(1.1);
    EXPECT_TRUE(row->btnBuy->Object()->Active());
}
