#include "seasonal/GoldPass.h"

#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "services/ByteBrewTracking.h"
#include "store/PackOffer.h"

namespace
{
template <int Pack>
void Deliver(const StoreItemData&)
{
    SeasonPassManager::BuyGoldPass();
    if (const int levels = GoldPass::Levels(Pack); levels > 0)
        DataManager::GetDataModel().seasonPass.AddLevel(SeasonPassManager::ID(), levels, true);
    ByteBrewTracking::TrackSSP({{"Type", "BuyGoldPassPack" + std::to_string(Pack)}});
}

template <int Pack>
std::optional<StoreItemData> Find(const std::string& product)
{
    const StoreItemData pack = GoldPass::ForSale(Pack);
    return pack.Bundle == product ? std::optional(pack) : std::nullopt;
}
}

StoreItemData GoldPass::Listed(int pack)
{
    const auto& packs = GameConfigManager::Instance->tableSeasonpassIAP.SeasonPass;
    const auto place = static_cast<std::size_t>(pack - 1);
    return place < packs.size() ? packs[place] : StoreItemData();
}

StoreItemData GoldPass::ForSale(int pack)
{
    StoreItemData sold = Listed(pack);
    sold.Rewards.clear();
    return sold;
}

int GoldPass::Levels(int pack)
{
    const std::vector<GameRewardItem> rewards = Listed(pack).Rewards;
    const auto found = std::ranges::find(rewards, REWARD_TYPE::RANK_SSP, &GameRewardItem::type);
    return found == rewards.end() ? 0 : found->quantity;
}

void GoldPass::AddOffers()
{
    PackOffer::Add({.name = "GoldPass", .changeType = "GoldPass", .setPurchased = Deliver<1>, .find = Find<1>});
    PackOffer::Add({.name = "GoldPassPlus", .changeType = "GoldPass", .setPurchased = Deliver<2>, .find = Find<2>});
}
