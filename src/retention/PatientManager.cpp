/*
 * Works out how far each group is met and whether its reward may be taken, from the list of met
 * ids and one stored flag per group. The queries read the stored data anew, so there is no cache
 * to refresh. Claim tests nothing itself: callers ask CanClaim first, or the reward is given
 * again.
 */
#include "retention/PatientManager.h"

#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "foundation/GameUtils.h"
#include "retention/PatientData.h"
#include "retention/RetentionKeys.h"

namespace
{
const std::vector<PatientItemData>& Groups()
{
    return GameConfigManager::Instance->tablePatient.datas;
}

std::string ClaimedKey(const PatientItemData& group)
{
    // Group 3 is kept under "progress_patient3", so renumbering groups in the table would hand
    // their flags to others.
    return DataKey::DataAchievementKey::ProgressPatient + std::to_string(group.ID);
}

int CountMet(const PatientItemData& group, const std::vector<int>& met)
{
    return static_cast<int>(
        std::ranges::count_if(group.ListPatient, [&](int patient) { return std::ranges::count(met, patient) > 0; }));
}

bool IsComplete(const PatientItemData& group, const std::vector<int>& met)
{
    // A group without patients counts as complete, since 0 equals 0. A patient listed twice counts
    // twice on both sides.
    return CountMet(group, met) == static_cast<int>(group.ListPatient.size());
}
}

bool PatientManager::IsClaimed(const PatientItemData& group)
{
    return DataManager::GetDataModel().achievement.GetInt(ClaimedKey(group)) == 1;
}

bool PatientManager::CanClaim(const PatientItemData& group)
{
    return !IsClaimed(group) && IsComplete(group, PatientData::GetListUnlockedPatient());
}

bool PatientManager::CanClaimPatient()
{
    const std::vector<int> met = PatientData::GetListUnlockedPatient();
    // Reads the met list once for all groups; CanClaim would load it again for each unclaimed one.
    return std::ranges::any_of(Groups(),
                               [&](const auto& group) { return !IsClaimed(group) && IsComplete(group, met); });
}

void PatientManager::Claim(const PatientItemData& group)
{
    constexpr const char* kReason = "Reward_PatientItem";
    DataManager::GetDataModel().achievement.SetInt(ClaimedKey(group), 1);
    GameUtils::SaveListGameRewardItem(group.Rewards, kReason, TYPE_ECONOMY::EARN, kReason, false);
}

std::vector<PatientItemData> PatientManager::SortListPatient()
{
    const std::vector<int> met = PatientData::GetListUnlockedPatient();
    auto sorted = Groups();
    for (PatientItemData& group : sorted)
        group.percentDone = IsClaimed(group) ? -1 : CountMet(group, met);
    std::ranges::stable_sort(sorted, std::greater(), &PatientItemData::percentDone);
    return sorted;
}
