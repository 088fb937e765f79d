/*
 * Draws a random task for a slot from that slot's table. Next first sifts out what CanBeDone
 * rejects, by asking the features concerned, and then what was drawn last time. The drawn ID goes
 * to Preferences under a key for each slot, where the next draw finds it.
 */
#include "seasonal/HappinessDraw.h"

#include "core/Random.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "map/MapButtonRule.h"
#include "retention/AchievementController.h" // upwards: draws only tasks that can be done
#include "retention/AchievementManager.h"    // upwards: draws only tasks that can be done
#include "seasonal/HappinessManager.h"
#include "seasonal/HappinessTask.h"
#include "seasonal/SeasonPassManager.h"
#include "storage/Preferences.h"

namespace
{
bool HasButton(std::string_view name)
{
    // A button without a rule counts as not shown, so its task isn't drawn while other tasks are
    // possible.
    const auto& rules = MapButtonRule::All();
    const auto rule = std::ranges::find(rules, name, &MapButtonRule::name);
    return rule != rules.end() && rule->isShown();
}

std::string LastKey(int slot)
{
    return "IDTask_" + std::to_string(slot) + "_happiness";
}
}

const std::vector<HappinessTaskData>& HappinessDraw::TasksOf(int slot)
{
    const TableHappinessTask& table = GameConfigManager::Instance->tableHappinessTask;
    return slot == HappinessManager::kPersonal ? table.PersonalTask
           : slot == HappinessManager::kQuick  ? table.InGameQuickTasks
                                               : table.InGameNormalTasks;
}

// Slot and ID together give the HappinessTask: slot 3 and ID 1 make 301, EndlessLevelStarted. This
// needs IDs below 100. A task without a case of its own can be done at any time, so a new one with
// a condition needs a case here.
bool HappinessDraw::CanBeDone(int slot, int task)
{
    if (slot == HappinessManager::kPersonal)
        return true;
    switch (static_cast<HappinessTask>(slot * 100 + task))
    {
    case HappinessTask::EndlessLevelStarted:
        return GameData::OnGetLevel() > GameSetting::TotalLevelHos(GameSetting::IDHospital());
    case HappinessTask::SeasonPointsWon:
        return SeasonPassManager::CanShowButton();
    case HappinessTask::MysteriousGiftOpened:
        return GameSetting::Open_Ads_AutoShow_MySyster != 0;
    case HappinessTask::Upgraded:
        return !GameUtils::CheckFullUpgrade();
    case HappinessTask::AchievementClaimed:
        return AchievementManager::CanClaimAchievement();
    case HappinessTask::DecorationPlaced:
    case HappinessTask::DecorationUnlocked:
        return AchievementController::CheckShowNotiDeco();
    case HappinessTask::DailyAdvertWatched:
        return HasButton("btnDailyReward");
    case HappinessTask::GreatDealsOpened:
        return HasButton("btnGreatDeals");
    case HappinessTask::NoAdsOpened:
        return HasButton("btnNoAds");
    default:
        return true;
    }
}

const HappinessTaskData& HappinessDraw::Next(int slot)
{
    const int last = Preferences::GetInt(LastKey(slot));
    std::vector<const HappinessTaskData*> possible, others;
    for (const HappinessTaskData& task : TasksOf(slot))
        if (CanBeDone(slot, task.ID))
            possible.push_back(&task);
    std::ranges::copy_if(possible, std::back_inserter(others),
                         [last](const HappinessTaskData* task) { return task->ID != last; });
    // With 2 and 5 possible and 5 drawn last, only 2 is left. If 5 alone is possible, it comes
    // again. If nothing is possible, the first row is taken although CanBeDone refused it, so that
    // the slot still has a task; only an empty table makes at(0) throw.
    const HappinessTaskData& drawn = !others.empty()     ? *Random::Pick(others)
                                     : !possible.empty() ? *possible.front()
                                                         : TasksOf(slot).at(0);
    Preferences::SetInt(LastKey(slot), drawn.ID);
    return drawn;
}
