/*
 * Chooses which packs are shown and returns them as copies. Selection() and All() ask for offers
 * in a fixed order of rank, with Add() taking at most one from each list of names, and then turn
 * to the store table. Covering() and TwoFor() go by the quantity of a pack's first reward and
 * expect the packs to run from small to large.
 */
#include "store/StorePacks.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/PurchaseKeys.h"
#include "foundation/GameConfigManager.h"
#include "store/PackOffer.h"
#include "store/TableGreatDealsABTest.h"
#include "store/TableOfferHoliday.h"

namespace
{
constexpr std::size_t kSelected = 2;

const TableStore& Catalogue()
{
    return *GameConfigManager::Instance->tableStore;
}

// The store has a Great Deals pack of its own for some groups of players.
StoreItemData GreatDeals(const PackOffer& offer)
{
    const auto& groups = GameConfigManager::Instance->tableGreatDealsABTest.datas;
    const int group = DataManager::GetDataModel().iap.GetInt(DataKey::IAPKey::IDPackGreatDeal);
    // Groups count from 1, so group 2 reads entry 1. A number outside the table, or a group whose
    // TypeUI is 0, gets the offer's own pack.
    if (group < 1 || group > static_cast<int>(groups.size()) ||
        groups.at(static_cast<std::size_t>(group - 1)).TypeUI == 0)
        return offer.data();
    const int wanted = groups.at(static_cast<std::size_t>(group - 1)).IDPackShop;
    const auto found = std::ranges::find(Catalogue().GreatDeals, wanted, &StoreItemData::ID);
    // An ID that the catalogue lacks also falls back to the offer's own pack.
    return found == Catalogue().GreatDeals.end() ? offer.data() : *found;
}

// Adds the first one of these that is open.
void Add(std::vector<StoreItemData>& packs, std::initializer_list<const char*> names)
{
    // The order of the names is their rank: with NewBeginning and StartingPack both open, only
    // NewBeginning is added.
    for (const std::string_view name : names)
        if (const PackOffer* const offer = PackOffer::Open(name))
        {
            packs.push_back(name == "GreatDeals" ? GreatDeals(*offer) : offer->data());
            return;
        }
}

bool ShowsHoliday()
{
    const auto& holidays = GameConfigManager::Instance->tableOfferHoliday.datas;
    // The second row decides, so a table with fewer than two rows shows no holiday offer.
    return holidays.size() > 1 && holidays[1].ShowStoreShop == 1;
}
}

std::vector<StoreItemData> StorePacks::Selection()
{
    std::vector<StoreItemData> packs;
    if (ShowsHoliday())
        Add(packs, {"CyberMonday"});
    Add(packs, {"GreatDeals"});
    if (packs.size() < kSelected)
        Add(packs, {"NewBeginning", "StartingPack"});
    if (packs.size() < kSelected)
        Add(packs, {"SpecialOffer"});
    const auto& table = Catalogue().Pack;
    // Starts at the first open place, not at 0, so an offer displaces the table pack of its own
    // place. With one offer, table[1] follows it and table[0] is passed over.
    for (std::size_t slot = packs.size(); slot < std::min(kSelected, table.size()); ++slot)
        packs.push_back(table[slot]);
    return packs;
}

std::vector<StoreItemData> StorePacks::All()
{
    std::vector<StoreItemData> packs;
    if (ShowsHoliday())
        Add(packs, {"CyberMonday"});
    Add(packs, {"GreatDeals"});
    Add(packs, {"NewBeginning", "StartingPack", "PickOne"});
    // Looser than in Selection(): two offers still leave room for this one, three do not.
    if (packs.size() <= kSelected)
        Add(packs, {"SpecialOffer"});
    const auto& table = Catalogue().Pack;
    packs.insert(packs.end(), table.begin(), table.end());
    return packs;
}

std::vector<StoreItemData> StorePacks::Covering(const TableStore::Packs& packs, int missing)
{
    constexpr std::size_t kShown = 3;
    std::vector<StoreItemData> covering;
    // With 0 missing every amount passes and the first three are taken. With packs of 100, 300,
    // 700 and 1500 and 300 missing, the result is 300, 700 and 1500.
    for (const StoreItemData& pack : packs)
        if (pack.Rewards.at(0).quantity >= missing && covering.size() < kShown)
            covering.push_back(pack);
    // Whoever lacks more than the largest one holds is shown the largest.
    if (covering.empty())
        covering.assign(packs.end() - static_cast<std::ptrdiff_t>(std::min(kShown, packs.size())), packs.end());
    return covering;
}

std::vector<StoreItemData> StorePacks::TwoFor(int missingGems)
{
    const auto& gems = Catalogue().Gem;
    const auto covers = [=](const StoreItemData& pack) { return pack.Rewards.at(0).quantity >= missingGems; };
    const auto found = std::ranges::find_if(gems, covers);
    const std::size_t covering = found == gems.end() ? 0 : static_cast<std::size_t>(found - gems.begin());
    // For somebody who has not paid yet: if the third pack is the first to cover the need, the
    // result is the first and the third.
    if (covering > 0 && DataManager::m_DataCurrency().TotalBuyIAP() == 0)
        return {gems.front(), gems[covering]};
    // Keeps first + 1 inside the table: of six packs with only the last one covering, 5 becomes 4
    // and the last two are shown. The table needs at least two packs, as the subtraction is
    // unsigned.
    const std::size_t first = std::min(covering, gems.size() - 2);
    return {gems[first], gems[first + 1]};
}
