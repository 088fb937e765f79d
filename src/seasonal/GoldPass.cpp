#include "seasonal/GoldPass.h"

#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassIAP.h"
#include "services/ByteBrewTracking.h"
#include "store/PackOffer.h"

namespace
{
void Deliver(int pack)
{
    SeasonPassManager::BuyGoldPass();
    if (const int levels = GoldPass::Levels(pack); levels > 0)
        DataManager::GetDataModel().seasonPass.AddLevel(SeasonPassManager::ID(), levels, true);
    ByteBrewTracking::TrackSSP({{"Type", "BuyGoldPassPack" + std::to_string(pack)}});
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
    return QuantityOf(REWARD_TYPE::RANK_SSP, Listed(pack).Rewards);
}

void GoldPass::AddOffers()
{
    for (const auto& [name, pack] : {std::pair{"GoldPass", 1}, {"GoldPassPlus", 2}})
        PackOffer::Add({.name = name,
                        .changeType = "GoldPass",
                        .setPurchased = [pack = pack](const StoreItemData&) { Deliver(pack); },
                        .find = [pack = pack](const std::string& product)
                        { return PackOffer::FindIn({ForSale(pack)}, product); }});
}
