#include "seasonal/WeekPacks.h"

#include "data/DataManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/RewardGrants.h"
#include "popups/UIController.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/IAPFashionWeek.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/TableFashionWeekIAP.h"
#include "seasonal/TableFashionWeekIAPEmerald.h"
#include "store/PackOffer.h"
#include "store/StoreTypeTable.h"

namespace
{
constexpr const char *kOutfits = "IAPFashionWeek", *kEmeralds = "FashionWeekIAPEmerald"; // and the pack's number

template <class Row>
const Row& RowAt(const std::vector<Row>& rows, int position)
{
    static const Row none;
    return position >= 0 && position < static_cast<int>(rows.size()) ? rows[static_cast<std::size_t>(position)] : none;
}

// An event for which the table has no row sells what belongs to the month, like its outfit.
const ItemDataFashionWeek& OutfitRow()
{
    const auto& rows = GameConfigManager::Instance->tableFashionWeekIAP.datas;
    const int own = Week().IDFashionWeek();
    return RowAt(rows, own < static_cast<int>(rows.size()) ? own : MonthlyEvents::Month());
}

const ItemDataFashionWeekEmerald& EmeraldRow()
{
    const GameConfigManager& config = *GameConfigManager::Instance;
    return RowAt(config.tableFashionWeekIAPEmerald.datas, config.tableStoreType.Tier() - 1);
}

StoreItemData SoldAs(const char* kind, int number, int sale, float price, const std::string& product,
                     const std::vector<GameRewardItem>& rewards)
{
    StoreItemData pack;
    pack.ID = number;
    pack.Name = kind + std::to_string(number);
    pack.Sale = sale;
    pack.Price = price;
    pack.Bundle = product;
    pack.Rewards = rewards;
    return pack;
}

// They are no reward that the player could be given: only their number is listed.
StoreItemData WithEmeralds(StoreItemData pack, int emeralds)
{
    pack.ListReward = {emeralds};
    return pack;
}

void AddEmeralds(const StoreItemData& pack)
{
    Week().SetcollectEmerald(WeekPacks::EmeraldsOf(pack));
    EventManager::RaiseOnCheckShowNotiEvent();
}
}

std::vector<StoreItemData> WeekPacks::Outfits()
{
    const ItemDataFashionWeek& row = OutfitRow();
    return {SoldAs(kOutfits, 1, row.Sale1, row.Price1, row.BundlePack1, row.RewardsPack1),
            SoldAs(kOutfits, 2, row.Sale2, row.Price2, row.BundlePack2, row.RewardsPack2)};
}

std::vector<GameRewardItem> WeekPacks::FreeOutfit()
{
    return OutfitRow().RewardsPack3;
}

std::vector<StoreItemData> WeekPacks::Emeralds()
{
    const ItemDataFashionWeekEmerald& row = EmeraldRow();
    return {WithEmeralds(SoldAs(kEmeralds, 1, row.Sale1, row.Price1, row.BundlePack1, {}), row.RewardPack1),
            WithEmeralds(SoldAs(kEmeralds, 2, row.Sale2, row.Price2, row.BundlePack2, {}), row.RewardPack2)};
}

int WeekPacks::EmeraldsOf(const StoreItemData& pack)
{
    return pack.ListReward.at(0);
}

bool WeekPacks::IsOpen(int pack)
{
    const int owned = Week().SetFashionweekIAP();
    return pack == kFree ? owned == kSold : owned >= pack - 1;
}

bool WeekPacks::IsTaken()
{
    return Week().SetFashionweekIAP() >= kFree;
}

std::vector<GameRewardItem> WeekPacks::TakeFree()
{
    if (!IsOpen(kFree))
        return {};
    Week().SetFashionweekIAP(kFree);
    const ModuleInt& purchases = DataManager::m_DataCurrency().TotalBuyIAP;
    purchases(purchases() + 1);
    const std::vector<GameRewardItem> outfit = RewardGrants::InPlaceOfOwned(FreeOutfit());
    RewardGrants::SaveListGameRewardItem(outfit, kOutfits, TYPE_ECONOMY::BOUGHT, std::string("Buy_") + kOutfits, false);
    return outfit;
}

bool WeekPacks::CanShowButton()
{
    return DataFashionWeek::CanShowButton() && Week().EmeraldRank() >= kOutfitsAfter;
}

bool WeekPacks::CanShowEmeralds()
{
    return DataFashionWeek::CanShowButton() && Week().EmeraldRank() >= kEmeraldsAfter && !Week().IsComplete();
}

void WeekPacks::Register()
{
    for (int pack = 1; pack <= kSold; ++pack)
    {
        PackOffer::Add({.name = kOutfits + std::to_string(pack),
                        .changeType = kOutfits,
                        .setPurchased =
                            [pack](const StoreItemData&)
                        {
                            Week().SetFashionweekIAP(std::max(Week().SetFashionweekIAP(), pack));
                            IAPFashionWeek::ComeBackForFree(pack);
                        },
                        .canArrive = DataFashionWeek::CanTakePurchase,
                        .find = [](const std::string& product) { return PackOffer::FindIn(Outfits(), product); }});
        PackOffer::Add({.name = kEmeralds + std::to_string(pack),
                        .changeType = kEmeralds,
                        .setPurchased = AddEmeralds,
                        .canArrive = [] { return DataFashionWeek::CanTakePurchase() && !Week().IsComplete(); },
                        .show = [] { UIController::InitUIFashionWeek(); },
                        .find = [](const std::string& product) { return PackOffer::FindIn(Emeralds(), product); }});
    }
}
