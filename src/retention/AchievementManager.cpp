/*
 * Compares the player's counters with the achievement table. A record's lv is the index of the
 * next level to claim, used for both the goals and the gems of a row; sc is the score held against
 * that goal. CheckShowNoti feeds listIDRecomment, from which the notice on the map takes its ids.
 */
#include "retention/AchievementManager.h"

#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"

namespace
{
DataAchievement& Counters()
{
    return DataManager::GetDataModel().achievement;
}

const std::vector<AchievementItemData>& Rows()
{
    return GameConfigManager::Instance->tableAchievement.datas;
}

// Gives nothing for a level below 0 or past the end of the list, so callers needn't check the
// range.
std::optional<int> GoalAt(const AchievementItemData& row, int level)
{
    const auto place = static_cast<std::size_t>(level);
    return level >= 0 && place < row.ListLevel.size() ? std::optional(row.ListLevel[place]) : std::nullopt;
}
}

const AchievementItemData* AchievementManager::Find(int idAchievement)
{
    const auto found = std::ranges::find(Rows(), idAchievement, &AchievementItemData::ID);
    return found == Rows().end() ? nullptr : &*found;
}

std::optional<int> AchievementManager::Goal(const AchievementItemData& row)
{
    const int level = Counters().GetAchievementData(row.ID).lv;
    // Both limits count: MaxLevel 3 ends the achievement at lv 3 even if ListLevel has more
    // entries.
    return level < row.MaxLevel ? GoalAt(row, level) : std::nullopt;
}

int AchievementManager::Gems(const AchievementItemData& row)
{
    // A negative level would become a huge number here, fail the comparison and pay 0.
    const auto level = static_cast<std::size_t>(Counters().GetAchievementData(row.ID).lv);
    return level < row.ListGemReward.size() ? row.ListGemReward[level] : 0;
}

bool AchievementManager::CanClaim(const AchievementItemData& row)
{
    const auto goal = Goal(row);
    return goal && Counters().GetAchievementData(row.ID).sc >= *goal;
}

bool AchievementManager::CanClaimAchievement()
{
    return std::ranges::any_of(Rows(), CanClaim);
}

std::vector<AchievementItemData> AchievementManager::SortListAchievement()
{
    // A copy, so that neither percentDone nor the new order gets into the shared table.
    auto sorted = Rows();
    for (AchievementItemData& row : sorted)
    {
        const ModelAchievementData record = Counters().GetAchievementData(row.ID);
        const auto goal = GoalAt(row, record.lv);
        // Not capped at 1: 30 of 20 gives 1.5 and comes before 5 of 20 with 0.25. Rows without a
        // goal get -1 and sink to the end; equal ones keep the table's order.
        row.percentDone = goal ? static_cast<float>(record.sc) / static_cast<float>(std::max(*goal, 1)) : -1;
    }
    std::ranges::stable_sort(sorted, std::greater(), &AchievementItemData::percentDone);
    return sorted;
}

void AchievementManager::ClaimAchievementEvent(int idAchievement)
{
    Counters().AddLevel(idAchievement);
}

void AchievementManager::CheckShowNoti(const ModelAchievementData& modelData)
{
    const AchievementItemData* const row = GameConfigManager::Instance ? Find(modelData.id) : nullptr;
    const auto goal = row ? GoalAt(*row, modelData.lv) : std::nullopt;
    // re holds the level after the last one noted. Reaching the goal at lv 2 sets it to 3, so
    // further changes at lv 2 are ignored; once lv is 3, the next goal can be noted.
    if (!goal || modelData.sc < *goal || modelData.lv < modelData.re)
        return;
    Counters().SetRecomment(modelData.id, modelData.lv + 1);
    listIDRecomment.push_back(modelData.id);
}
