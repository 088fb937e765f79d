/*
 * Works out, marks and pays a hospital's three star rewards. Goals and gifts come from its row in
 * dictStarDecor, the marks from its saved data. Take and TakeAll set the mark first and then let
 * Pay save the gifts; what they return is there to be shown, not to be paid again.
 */
#include "map/StarRewards.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "foundation/TYPE_ECONOMY.h"

namespace
{
const ModuleInt& Mark(int hospital, int rank)
{
    const DataHospital& data = DataManager::GetDataHospital(hospital);
    // A reference, so callers read the mark with empty brackets and write it with a value. Any
    // rank but 1 and 2 means the third.
    return rank == 1 ? data.CompleteStar1 : rank == 2 ? data.CompleteStar2 : data.CompleteStar3;
}

StarReward Pay(int hospital, int rank)
{
    StarReward reward{rank, StarRewards::GiftsOf(hospital, rank)};
    GameUtils::SaveListGameRewardItem(reward.gifts, "Reward_StarHos", TYPE_ECONOMY::EARN,
                                      "Reward_Rank" + std::to_string(rank), false);
    return reward;
}

bool IsAllBought(int hospital)
{
    const auto& items = SharedTables::dictDecorate;
    // The table holds one hospital's items at a time, so another's can't be judged. The test for
    // an empty table is needed because all_of is true for no items.
    return SharedTables::currentHos == hospital && !items.Empty() &&
           std::ranges::all_of(items, [&](const auto& item)
                               { return DataManager::GetItemDecorUnlock(hospital, item.second.ID); });
}
}

int StarRewards::Goal(int hospital, int rank)
{
    const StarDecor* const row = SharedTables::dictStarDecor.Find(hospital);
    if (!row)
        return 0;
    // The row holds steps, the goal is their sum: steps of 10, 15 and 20 give goals of 10, 25 and
    // 45.
    return row->Star1 + (rank > 1 ? row->Star2 : 0) + (rank > 2 ? row->Star3 : 0);
}

bool StarRewards::IsTaken(int hospital, int rank)
{
    return Mark(hospital, rank)() == 1;
}

int StarRewards::Next(int hospital)
{
    // Asked from the top down, since Take may mark a higher rank while a lower one is still open.
    if (IsTaken(hospital, 3))
        return 0;
    return IsTaken(hospital, 2) ? 3 : IsTaken(hospital, 1) ? 2 : 1;
}

std::vector<GameRewardItem> StarRewards::GiftsOf(int hospital, int rank)
{
    const StarDecor* const row = SharedTables::dictStarDecor.Find(hospital);
    if (!row)
        return {};
    return rank == 1   ? RewardsOf(row->ListIDReward_1, row->Reward_1)
           : rank == 2 ? RewardsOf(row->ListIDReward_2, row->Reward_2)
                       : RewardsOf(row->ListIDReward_3, row->Reward_3);
}

std::optional<StarReward> StarRewards::Take(int hospital)
{
    const int stars = DataManager::GetDataHospital(hospital).TotalStars();
    // One reward a call: with goals of 10, 25 and 45, 30 stars bring rank 2 first and rank 1 on
    // the next call.
    for (int rank = kRanks; rank > 0; --rank)
        if (const int goal = Goal(hospital, rank); goal > 0 && stars >= goal && !IsTaken(hospital, rank))
        {
            Mark(hospital, rank)(1);
            return Pay(hospital, rank);
        }
    return {};
}

std::optional<StarReward> StarRewards::TakeAll(int hospital)
{
    if (IsTaken(hospital, kRanks) || GameData::OnGetLevel() != GameSetting::TotalLevelHos(hospital) + 1 ||
        !IsAllBought(hospital))
        return {};
    DataManager::GetDataWorldmap(GameSetting::IDWorldMap).TotalCard(0);
    // All ranks are marked, so Take finds nothing left afterwards; the gifts paid are those of the
    // last rank.
    for (int rank = kRanks; rank > 0; --rank)
        Mark(hospital, rank)(1);
    return Pay(hospital, kRanks);
}
