/*
 * Sells the two packs and gives the outfit, remembering all three as flags in the purchase data.
 * The keys contain the season's id, so a new season starts with none of them set and nothing has
 * to be reset. A purchase goes through SaveData to Remember, and TakeOutfit uses the same flags to
 * give the outfit once.
 */
#include "seasonal/SummerKickoffPackManager.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/PurchaseKeys.h"
#include "foundation/GameConfigManager.h"
#include "foundation/RewardGrants.h"
#include "map/MapButtonController.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassReward.h"
#include "store/PackOffer.h"

namespace
{
constexpr int kOutfit = 3; // its place after the packs

std::string KeyOf(int place)
{
    // In season 7, pack 2 has the key "7", then SKPPurchased, then "2". The id is read at the
    // moment of the call, so a late purchase counts for the season that runs when it arrives.
    return std::to_string(SeasonPassManager::ID()) + DataKey::IAPKey::SKPPurchased + std::to_string(place);
}

void Remember(int place)
{
    DataManager::GetDataModel().iap.SetInt(KeyOf(place), 1);
    // After the flag is stored, because the button's visibility depends on it.
    MapButtonController::CheckButton(SummerKickoffPackManager::kButton);
}

// The second one is sold only to who has the first, perhaps in the season that was over before it arrived.
void SaveData(const StoreItemData& pack)
{
    // Either pack marks the first: its own bundle sets flag 1 alone, a different bundle sets 1 and
    // 2.
    Remember(1);
    if (pack.Bundle != SummerKickoffPackManager::Pack(1).Bundle)
        Remember(2);
}
}

StoreItemData SummerKickoffPackManager::Pack(int pack)
{
    const auto& packs = GameConfigManager::Instance->tableStore->HelloSummer;
    // Pack 0 becomes -1 and wraps to a huge index, so the one comparison below turns away numbers
    // on both sides.
    const auto place = static_cast<std::size_t>(pack - 1);
    return place < packs.size() ? packs[place] : StoreItemData();
}

bool SummerKickoffPackManager::IsBought(int pack)
{
    return DataManager::GetDataModel().iap.GetInt(KeyOf(pack)) == 1;
}

bool SummerKickoffPackManager::IsOutfitTaken()
{
    return IsBought(kOutfit);
}

bool SummerKickoffPackManager::CanShowButton()
{
    // Stays after both packs are bought, since the outfit still has to be fetched.
    return SeasonPassManager::CanShowButton() && !IsOutfitTaken();
}

std::vector<GameRewardItem> SummerKickoffPackManager::TakeOutfit()
{
    const auto& track = GameConfigManager::Instance->tableSSPReward.datas;
    // The empty track is ruled out for back() below, and before the flag is set, so the outfit
    // isn't marked as taken when there is none to give.
    if (!CanTakeOutfit() || track.empty())
        return {};
    // Marked before anything is given, so another call finds CanTakeOutfit false.
    Remember(kOutfit);
    // The outfit is among the gold rewards of the track's last row. The list as it is after
    // InPlaceOfOwned is both saved and returned, so the popup shows what was given.
    const std::vector<GameRewardItem> outfit = RewardGrants::InPlaceOfOwned(track.back().GoldRewards);
    RewardGrants::SaveListGameRewardItem(outfit, "SummerKickoffPack", TYPE_ECONOMY::EARN, "Free_SummerKickoffPack",
                                         false);
    return outfit;
}

void SummerKickoffPackManager::AddOffer()
{
    PackOffer::Add({.name = "HelloSummer",
                    .changeType = "SummerKickoffPack",
                    .setPurchased = SaveData,
                    .canArrive = SeasonPassManager::CanTakePurchase});
}
