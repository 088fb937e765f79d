/*
 * Sells one booster for gems. SetUIAndData chooses the type, which the price, the purchase and the
 * reports then go by, so it has to be called before the player can buy. A purchase takes the gems,
 * adds the booster, reports it, uses it if a level is running and closes the popup; with too few
 * gems the small store opens instead.
 */
#include "store/BuyBoostController.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "gameplay/UIGameplay.h" // upwards: a booster bought in a level is used at once
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"
#include "store/StoreController.h"
#include "store/StoreSmallController.h"

void BuyBoostController::OnFirstFrame()
{
    ShowTopbar({.showGem = true});
}

void BuyBoostController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnBuy, &BuyBoostController::OnClickBtnBuy);
    On(btnStore, &BuyBoostController::OnClickBtnStore);
}

void BuyBoostController::SetUIAndData(BOOST_TYPE type)
{
    boostType = type;
    const BoostItemData& row = SharedTables::Booster(type);
    txtHeader->Term("Boost/" + row.I2_name);
    txtContent->Term("Boost/" + row.I2_infor);
    txtGem->Text(std::to_string(row.Price));
    imgBoost->Sprite(GameUtils::GetRewardIcon(static_cast<REWARD_TYPE>(row.ID_Reward), REWARD_SIZE::LARGE));
}

void BuyBoostController::OnClickBtnBuy()
{
    AudioManager::PlaySoundClickBtn();
    const int price = SharedTables::Booster(boostType).Price;
    int missing = 0;
    // Nothing has been taken yet when this returns. missing is copied into the lambda, which may
    // run after this method has ended.
    if (!GameUtils::CheckEnoughGem(price, missing))
        return UIController::InitUIStoreSmall([missing](Ref<StoreSmallController> store) { store->SetData(missing); });
    DataCurrency& currency = DataManager::m_DataCurrency();
    const std::string detail = "BuyBoost_" + EnumText(boostType);
    // Read before the booster is added, because Report adds the bought one itself: with 2 owned
    // before, it reports 3.
    const int owned = currency.GetBoost(boostType);
    currency.MinusGem(price, "BuyBoost", detail, true);
    currency.AddBoost(boostType, "BuyBoostShop", detail, TYPE_ECONOMY::BOUGHTGEM, 1, true);
    Report(owned, price);
    // Comes after AddBoost, so that the booster is already owned when the level's button is
    // pressed for the player.
    UseAtOnce();
    OnClickBtnClose();
}

void BuyBoostController::Report(int owned, int price) const
{
    ByteBrewTracking::TrackOneBoost("Boost" + EnumText(boostType), "Buy Boost", TYPE_ECONOMY::BOUGHT,
                                    DataCurrency::GetBoostName(boostType), owned + 1, {{"Location", location}});
    ByteBrewTracking::TrackEventEmergencyRush({.Gemspent = std::to_string(price)});
}

void BuyBoostController::UseAtOnce() const
{
    // Outside a level there is no such instance, and the booster simply stays with the player. The
    // same goes in a level for types other than the three below.
    const auto hud = UIGameplay::Instance;
    if (!hud)
        return;
    if (boostType == BOOST_TYPE::CleanMachine)
        hud->ClickBtnBoostCleanMachine();
    else if (boostType == BOOST_TYPE::RobotService)
        hud->ClickBtnBoostRobotService();
    else if (boostType == BOOST_TYPE::Freeze)
        hud->ClickBtnBoostFreeze();
}

void BuyBoostController::OnClickBtnStore()
{
    constexpr const char* kFrom = "Click_BuyBoost";
    AudioManager::PlaySoundClickBtn();
    // kFrom is a compile-time constant of which only the value is used, so the lambda needs no
    // capture and can be run after this method has returned.
    const auto fill = [](Ref<StoreController> store)
    {
        store->locationShow = kFrom;
        store->scrolling = true;
        store->OpenStoreGems(0);
    };
    UIController::InitUIStore(fill);
    ByteBrewTracking::TrackIAPPopupShow("STORE_FULL", TYPE_POPUP::CLICK_OPEN, kFrom);
}
