#include "store/PackSale.h"

#include "core/Log.h"
#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameRewards.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/RewardGrants.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"
#include "store/IAPController.h"
#include "store/IAPRewardController.h"
#include "store/PackOffer.h"
#include "store/PaidPacks.h"
#include "store/SoldRewards.h"

namespace
{
std::optional<StoreItemData> PackOf(const std::string& product)
{
    if (auto sold = SoldRewards::Pack(product))
        return sold;
    if (const StoreItemData* const pack = GameConfigManager::Instance->tableStore->Find(product))
        return *pack;
    for (const PackOffer& offer : PackOffer::All())
        if (offer.find)
            if (const auto pack = offer.find(product))
                return pack;
    return {};
}
}

bool PackSale::IsFirstPurchase()
{
    return DataManager::m_DataCurrency().TotalBuyIAP() == 0 &&
           GameConfigManager::Instance->tableGameConfig.ControlFirstPurchase == 1;
}

bool PackSale::IsDoubled(const StoreItemData& pack)
{
    return pack.Sale == 0 && !pack.Bundle.empty() && !PackOffer::Find(pack.Name) && IsFirstPurchase();
}

std::vector<GameRewardItem> PackSale::Rewards(const StoreItemData& pack)
{
    std::vector<GameRewardItem> rewards = pack.Rewards;
    if (IsDoubled(pack))
        for (GameRewardItem& reward : rewards)
            reward.quantity *= GameRewards::HoldsAnId(reward.type) ? 1 : 2;
    return rewards;
}

void PackSale::Buy() const
{
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET_PURCHASE);
    ByteBrewTracking::TrackIAPClickBuy(popupName, typeShow, pack.Bundle);
    const std::vector<GameRewardItem> rewards = Rewards(pack);
    SoldRewards::Remember(pack, rewards);
    IAPController::Instance->BuyProductID(pack.Bundle, popupName, typeShow,
                                          [sale = *this, rewards, doubled = IsDoubled(pack)](const std::string& order)
                                          { sale.Deliver(order, rewards, doubled); });
}

void PackSale::Deliver(const std::string& order, const std::vector<GameRewardItem>& rewards, bool doubled) const
{
    PaidPacks::Add({order, pack.Bundle, rewards});
    Give(rewards);
    ShowRewards(rewards);
    CountPurchase(pack);
    Analytics::Parameters details{{"FirstPurchase", doubled ? "1" : "0"}};
    if (const PackOffer* const offer = PackOffer::Find(pack.Name); offer && offer->details)
        for (const auto& [name, value] : offer->details())
            details[name] = value;
    ByteBrewTracking::TrackIAPClickBuySuccess(popupName, typeShow, pack.Bundle, details);
    MyFirebaseTracking::TrackIAPClickBuySuccess(popupName, typeShow, pack.Bundle);
    if (bought)
        bought();
}

void PackSale::Give(const std::vector<GameRewardItem>& rewards) const
{
    const PackOffer* const offer = PackOffer::Find(pack.Name);
    const std::string reason = !changeType.empty() ? changeType : offer ? offer->changeType : "GemShop";
    const std::string detail = changeType.empty() && offer && offer->detail ? offer->detail(pack) : "Buy_" + reason;
    RewardGrants::SaveListGameRewardItem(rewards, reason, TYPE_ECONOMY::BOUGHT, detail, false);
    if (offer && offer->setPurchased)
        offer->setPurchased(pack);
}

// The player may have gone on playing before the store has answered.
void PackSale::ShowRewards(const std::vector<GameRewardItem>& rewards) const
{
    if (!seller)
        return rewards.empty() || MapController::IsAway() ? ShowLater(rewards)
                                                          : IAPRewardController::Open(Shown(rewards), claimed);
    if (rewards.empty())
        return seller->OnHide(true);
    IAPRewardController::Open(Shown(rewards), std::exchange(seller->onHideCallBack, {}));
    seller->OnHide(false);
}

void PackSale::ShowLater(const std::vector<GameRewardItem>& rewards) const
{
    if (!rewards.empty())
        return IAPRewardController::OpenWhenFree(Shown(rewards));
    if (const PackOffer* const offer = PackOffer::Find(pack.Name); offer && offer->show)
        MapController::WhenFree(offer->show);
}

// A pack may bring something that its feature shows.
std::vector<GameRewardItem> PackSale::Shown(std::vector<GameRewardItem> rewards) const
{
    if (const PackOffer* const offer = PackOffer::Find(pack.Name); offer && offer->showsNoAds && offer->showsNoAds())
        rewards.insert(rewards.begin(), {REWARD_TYPE::NO_ADS, 1});
    return rewards;
}

void PackSale::CountPurchase(const StoreItemData& pack)
{
    DataCurrency& currency = DataManager::m_DataCurrency();
    currency.TotalBuyIAP(currency.TotalBuyIAP() + 1);
    currency.TotalPurchases(currency.TotalPurchases() + pack.Price);
    GameSetting::TotalBuyIAP(GameSetting::TotalBuyIAP() + pack.Price);
    GameConfigManager::Instance->tableConfigBoxReward = TableConfigBoxReward::LoadLocalCfg();
    MapButtonController::CheckButton(kButton);
}

bool PackSale::CanArrive(const std::string& product)
{
    const auto pack = PackOf(product);
    if (!pack)
    {
        Log::Once(LogLevel::Error, "nobody sells " + product);
        return false;
    }
    const PackOffer* const offer = PackOffer::Find(pack->Name);
    return !offer || !offer->canArrive || offer->canArrive();
}

void PackSale::DeliverUnasked(const std::string& product, const std::string& order)
{
    const auto sold = SoldRewards::Find(product);
    const std::vector<GameRewardItem> rewards = sold ? *sold : Rewards(PackOf(product).value());
    PaidPacks::Add({order, product, rewards});
    DeliverUnasked(product, rewards);
}

void PackSale::DeliverUnasked(const std::string& product, const std::vector<GameRewardItem>& rewards)
{
    const PackSale sale{.pack = PackOf(product).value()};
    sale.Give(rewards);
    CountPurchase(sale.pack);
    sale.ShowLater(rewards);
}
