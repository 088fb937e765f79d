/*
 * Describes the two gold passes to the store and delivers what was bought. AddOffers registers
 * both packs; a purchase comes back through Deliver, which opens the gold lane before it adds the
 * head start. Listed gives the full row, ForSale the same row without its rewards.
 */
#include "seasonal/GoldPass.h"

#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/RewardGrants.h"
#include "popups/UIController.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassIAP.h"
#include "services/ByteBrewTracking.h"
#include "store/PackOffer.h"

namespace
{
int LevelsOf(const StoreItemData& pack)
{
    // Read from the row's ID and amount lists and not from Rewards, so it also works on what
    // ForSale has emptied.
    return QuantityOf(REWARD_TYPE::RANK_SSP, RewardsOf(pack.ListRewardID, pack.ListReward));
}

void Deliver(int pack, const StoreItemData& sold)
{
    SeasonPassManager::BuyGoldPass();
    if (const int levels = LevelsOf(sold); levels > 0)
        DataManager::GetDataModel().seasonPass.AddLevel(SeasonPassManager::ID(), levels, true);
    ByteBrewTracking::TrackSSP({{"Type", "BuyGoldPassPack" + std::to_string(pack)}});
}

void ShowOnMap()
{
    UIController::InitUISeasonPass();
    UIController::InitUIRewardSSP();
}
}

StoreItemData GoldPass::Listed(int pack)
{
    const auto& packs = GameConfigManager::Instance->tableSeasonpassIAP.SeasonPass;
    // Pack 0 becomes -1 and, unsigned, a huge number, so one check covers both ends and gives an
    // empty item.
    const auto place = static_cast<std::size_t>(pack - 1);
    return place < packs.size() ? packs[place] : StoreItemData();
}

StoreItemData GoldPass::ForSale(int pack)
{
    StoreItemData sold = Listed(pack);
    // The lane's presents are claimed level by level; left in here, they would count as part of
    // the purchase.
    sold.Rewards.clear();
    return sold;
}

int GoldPass::Levels(int pack)
{
    return LevelsOf(Listed(pack));
}

std::vector<GameRewardItem> GoldPass::Contents()
{
    // Taken from pack 1, whichever of the two the player looks at.
    return RewardGrants::InPlaceOfOwned(Listed(1).Rewards);
}

void GoldPass::AddOffers()
{
    for (const auto& [name, pack] : {std::pair{"GoldPass", 1}, {"GoldPassPlus", 2}})
        PackOffer::Add({.name = name,
                        .changeType = "GoldPass",
                        .setPurchased = [pack = pack](const StoreItemData& sold) { Deliver(pack, sold); },
                        .canArrive = [] // who has paid twice has the next season's as well
                        { return SeasonPassManager::CanTakePurchase() && !SeasonPassManager::HasGoldPass(); },
                        .show = ShowOnMap,
                        .find = [pack = pack](const std::string& product)
                        { return PackOffer::FindIn({ForSale(pack)}, product); }});
}
