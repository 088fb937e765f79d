#include "offers/RunningOffers.h"

#include "levelflow/LostHeartController.h"
#include "offers/DontGiveUpManager.h"
#include "offers/EventRacingIAPController.h"
#include "offers/GreatDealsManager.h"
#include "offers/OfferController.h"
#include "offers/OfferPack.h"
#include "offers/StarterPackManager.h"
#include "popups/UIController.h"
#include "services/Analytics.h"
#include "store/IAPRewardController.h"
#include "store/StoreBigItemController.h"
#include "store/TableGreatDealsABTest.h"
#include "store/TableOfferHoliday.h"
#include "store/TableStore.h"

namespace
{
class OfferPopups : public RunningOffers
{
protected:
    Ref<OfferController> Open(const char* offer)
    {
        OfferScreen::Find(offer).Open(TYPE_POPUP::AUTO_SHOW, "Map", [this] { ++closed; });
        Play(1);
        return Interface().currentPopup ? Interface().currentPopup->Get<OfferController>() : Ref<OfferController>();
    }

    int closed = 0;
};
}

TEST_F(OfferPopups, SellWhatTheyShowAndLetTheirOpenerWaitForTheRewards)
{
    for (const char* const offer : {"GreatDeals", "StartingPack", "NewBeginning", "DontGiveUp", "NeverGiveUp",
                                    "SpecialOffer", "NoAds", "BlackFriday", "CyberMonday", "PickOne"})
    {
        SCOPED_TRACE(offer);
        closed = 0;
        const auto popup = Open(offer);
        ASSERT_TRUE(popup);
        const auto pack = popup->packs.back();
        const std::vector<GameRewardItem> shown = pack->data.Rewards;
        const auto gems = std::ranges::find(shown, REWARD_TYPE::GEM, &GameRewardItem::type);
        const int before = Gems();
        pack->btnBuy->Click();
        Play(0.1);
        EXPECT_EQ(Gems(), before + (gems == shown.end() ? 0 : gems->quantity));
        EXPECT_FALSE(popup);
        ASSERT_TRUE(IAPRewardController::Instance);
        EXPECT_EQ(closed, 0);
        IAPRewardController::Instance->OnHide(true);
        Play();
        EXPECT_EQ(closed, 1);
    }
}

TEST_F(OfferPopups, AreToldApartInTheReports)
{
    std::string detail;
    Analytics::SendTo(
        [&](const std::string& event, const Analytics::Parameters& parameters)
        {
            if (event == "GemChange")
                detail = parameters.at("Definition");
        });
    const std::pair<const char*, std::string> offers[] = {{"GreatDeals", "Buy_GreatDeals_"},
                                                          {"NoAds", "Buy_NoAds_"},
                                                          {"DontGiveUp", "Buy_DontGive"},
                                                          {"PickOne", "PickOneOffer4"},
                                                          {"StartingPack", "Buy_StaterPack"}};
    for (const auto& [offer, wanted] : offers)
    {
        const auto pack = Open(offer)->packs.back();
        const std::string product = wanted.ends_with("_") ? pack->data.Bundle : "";
        pack->btnBuy->Click();
        Play(0.1);
        EXPECT_EQ(detail, wanted + product);
        IAPRewardController::Instance->OnHide(true);
        Play();
    }
    Analytics::SendTo({});
}

TEST_F(OfferPopups, StayWhenNothingWasPaidAndCloseWithOneTap)
{
    StandInShop::answer = StandInShop::Answer::Cancelled;
    const auto popup = Open("StartingPack");
    popup->packs[0]->btnBuy->Click();
    Play(1);
    ASSERT_TRUE(popup);
    Interface().GetActiveUIPopup(UIConstants::UIWarning)->OnHide(true);
    Play(1);
    game.Tap("UIStarterPack/window/close");
    Play();
    EXPECT_FALSE(popup);
    EXPECT_EQ(closed, 1);
}

TEST_F(OfferPopups, AHolidayThatEndsLetsItsOpenerGoOn)
{
    GameSetting::Open_Holiday = 1;
    auto& row = GameConfigManager::Instance->tableOfferHoliday.datas[0];
    row.Time_Start = "06/02/2024 00:00:00";
    row.Time_End = "06/04/2024 00:00:00";
    ASSERT_TRUE(Shows("BlackFriday"));
    const auto popup = Open("BlackFriday");
    ASSERT_TRUE(popup);
    Pass(kDay);
    Play(1.1);
    EXPECT_FALSE(popup);
    EXPECT_EQ(closed, 1);
}

TEST_F(OfferPopups, FollowOneAnotherOnAMapThatStaysOpen)
{
    GreatDealsManager::SaveData();
    OpenMap();
    EXPECT_TRUE(MapButtonController::FindButton("btnStarterPack"));
    EXPECT_FALSE(MapButtonController::FindButton("btnNewBeginning"));
    Pass(StarterPackManager::data().Time + 1);
    Play(2);
    EXPECT_FALSE(MapButtonController::FindButton("btnStarterPack"));
    EXPECT_TRUE(MapButtonController::FindButton("btnNewBeginning"));
}

TEST_F(OfferPopups, ShowThemselvesOnTheMapOneAVisit)
{
    HireAll();
    MapChain::Only({MapStep::CanAutoShowGreatDeals, MapStep::CanAutoShowPickOneOffer});
    OpenMap();
    EXPECT_TRUE(MapButtonController::FindButton("btnGreatDeals"));
    const auto isOpen = [](const char* popup) { return [=] { return Interface().IsActivePopup(popup); }; };
    ASSERT_TRUE(game.Until(isOpen("Prefabs/UI/Map/UIGreatDeals2"), 5));
    Interface().GetActiveUIPopup("Prefabs/UI/Map/UIGreatDeals2")->OnClickBtnClose();
    ASSERT_TRUE(game.Until([this] { return game.CanTap("btnGreatDeals"); }, 5)); // the others wait
    game.Tap("btnGreatDeals");
    EXPECT_TRUE(isOpen("Prefabs/UI/Map/UIGreatDeals2")());
    Interface().ClearAllPopWindows();
    GameSetting::isCheckAutoShowPopup = false;
    OpenMap();
    EXPECT_TRUE(game.Until(isOpen(UIConstants::UIPickOneOffer), 5));
}

TEST_F(OfferPopups, WhatWasSoldIsDeliveredAfterARestart)
{
    DontGiveUpManager::typeLose = 5;
    StandInShop::answer = StandInShop::Answer::Late;
    const int had = DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::Rocket);
    const std::vector<GameRewardItem> sold = DontGiveUpManager::data().Rewards;
    Open("DontGiveUp")->packs[0]->btnBuy->Click();
    Play();
    DontGiveUpManager::typeLose = 0;
    IAPController::Instance->Object()->Destroy();
    GameObject::Create("IAPController")->Add<IAPController>();
    IAPController::DoInit();
    Play();
    const auto rockets = std::ranges::find(sold, REWARD_TYPE::ROCKET, &GameRewardItem::type);
    ASSERT_NE(rockets, sold.end());
    EXPECT_EQ(DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::Rocket), had + rockets->quantity);
    EXPECT_TRUE(OfferRules::IsSet(DataKey::IAPKey::DontGiveUpPurchased));
}

TEST_F(OfferPopups, TheBestOfferComesWithLivesWhereTheyRanOut)
{
    const auto hasLives = [](const StoreItemData& pack)
    { return std::ranges::count(pack.Rewards, REWARD_TYPE::INFINITY_HEART, &GameRewardItem::type); };
    ASSERT_TRUE(Shows("GreatDeals"));
    for (int time = 0; time < 2; ++time)
    {
        UIController::InitUILostHeart();
        Play(1);
        const StoreItemData pack = LostHeartController::Instance->iapController->pack->data;
        EXPECT_EQ(pack.Name, "GreatDeals");
        EXPECT_EQ(hasLives(pack), 1);
        LostHeartController::Instance->OnHide(true);
        Play();
    }
    EXPECT_EQ(hasLives(GreatDealsManager::ShopPack()), 0);
}

TEST_F(OfferPopups, GreatDealsLookLikeTheirGroup)
{
    auto& rows = GameConfigManager::Instance->tableGreatDealsABTest.datas;
    const auto opens = [this](const std::string& name)
    {
        const auto popup = Open("GreatDeals");
        const bool isThere = popup && popup == Interface().GetActiveUIPopup("Prefabs/UI/Map/" + name);
        if (popup)
            popup->OnHide(false);
        return isThere;
    };
    for (const auto& [look, name] : {std::pair{0, "UIGreatDeals"}, {1, "UIGreatDeals1"}, {4, "UIGreatDeals4"}})
    {
        rows[1].TypeUI = look;
        EXPECT_TRUE(opens(name)) << name;
    }
    OfferRules::Saved().SetInt(DataKey::IAPKey::NoAdsPackage1, 1);
    EXPECT_TRUE(opens("UIGreatDeals3"));
}
