/*
 * Moves the saved state of the Happiness board from task to task and from day to day. Task finds
 * or draws what a slot asks for, and Claim pays for it; the claim that leaves no slot open also
 * runs CompleteDay, which counts the day and pays its present. The Days functions turn that count
 * into the group of three to be shown. Everything lasting is in the DataHappinessTask of the data
 * model.
 */
#include "seasonal/HappinessManager.h"

#include "data/DataManager.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/StoredTime.h"
#include "foundation/TimeUtils.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/HappinessDraw.h"
#include "seasonal/SeasonKeys.h"
#include "seasonal/TableHappinessConfig.h"
#include "seasonal/TableHappinessTask.h"
#include "tutorial/TutorialManage.h"

namespace
{
using namespace DataKey::DataHappinessKey;

constexpr int kDaysTogether = 3; // on the board
constexpr const char* kReason = "Reward_Happiness";

DataHappinessTask& Saved()
{
    return DataManager::GetDataModel().happiness;
}

int Presents()
{
    return static_cast<int>(GameConfigManager::Instance->tableHappinessConfig.datas.size());
}

bool IsAny(HappinessTaskState state)
{
    for (int slot = 1; slot <= HappinessManager::kSlots; ++slot)
        if (Saved().GetHappinessTaskData(slot).st == state)
            return true;
    return false;
}

void Give(const std::vector<GameRewardItem>& rewards)
{
    GameUtils::SaveListGameRewardItem(rewards, kReason, TYPE_ECONOMY::EARN, kReason, false);
}
}

bool HappinessManager::CanShowButton()
{
    return GameSetting::Open_Event_Happines == 1 && IsUnlocked();
}

bool HappinessManager::IsUnlocked()
{
    return GameUtils::CheckUnlockFeature(GameSetting::LevelUnlock_Event_Happines);
}

bool HappinessManager::CheckAllTaskCompleted()
{
    return !IsAny(HappinessTaskState::DoIt) && !IsAny(HappinessTaskState::Doing) && !IsAny(HappinessTaskState::Claim);
}

bool HappinessManager::CanClaimReward()
{
    return IsAny(HappinessTaskState::Claim);
}

bool HappinessManager::CanShowNoti()
{
    return TutorialManage::HasTutorial(kTutorial) && (CanClaimReward() || Saved().GetInt(OpenHappiness) == 0);
}

void HappinessManager::ResetData()
{
    constexpr double kTwoDays = 2 * 24 * 3600;
    Saved().Clear();
    Saved().SetInt(OpenHappiness, 0);
    DateTime last;
    DateTimeUtils::TryParseExactFormat(Saved().GetString(Time), last);
    // A gap of exactly 48 hours already breaks the round, and the presents start again from the
    // first.
    if (TimeUtils::GetTomorrowTimeStamp() - last >= kTwoDays)
        Saved().SetInt(DataKey::DataHappinessKey::Day, 0);
}

const HappinessTaskData* HappinessManager::Task(int slot)
{
    const auto& tasks = HappinessDraw::TasksOf(slot);
    const ModelHappinessTaskData today = Saved().GetHappinessTaskData(slot);
    const auto known = std::ranges::find(tasks, today.ct, &HappinessTaskData::ID);
    if (known != tasks.end())
        return &*known;
    // A completed slot whose ID isn't in the table gets the first row instead of a draw, because
    // SetTask would store a new task over the finished one.
    if (tasks.empty() || today.st == HappinessTaskState::Completed)
        return tasks.empty() ? nullptr : &tasks.front();
    const HappinessTaskData& drawn = HappinessDraw::Next(slot);
    Saved().SetTask(slot, drawn.ID, drawn.Goal);
    return &drawn;
}

HappinessManager::Gain HappinessManager::Claim(int slot)
{
    // Task comes before the state is read, since it may draw and store a new task.
    const HappinessTaskData* const task = Task(slot);
    const HappinessTaskState state = Saved().GetHappinessTaskData(slot).st;
    // The personal task never has to reach Claim: whoever calls this has seen the wait through.
    // The other slots must have reached it.
    const bool done = slot == kPersonal ? state != HappinessTaskState::Completed : state == HappinessTaskState::Claim;
    if (!task || !done)
        return {};
    // The state changes before CheckAllTaskCompleted looks, or this slot would still count as open
    // and the day would never be completed. It also makes a second claim return an empty Gain.
    Saved().SetState(slot, HappinessTaskState::Completed);
    Give(task->Rewards);
    return {task->Rewards, CheckAllTaskCompleted() ? CompleteDay() : std::vector<GameRewardItem>()};
}

std::vector<GameRewardItem> HappinessManager::CompleteDay()
{
    // Days count from 1 and rows from 0. With nine presents, day 4 is followed by 5, which gives
    // row 4; after day 9 comes 1 again, with row 0.
    const int day = Day() < Presents() ? Day() + 1 : 1;
    Saved().SetInt(DataKey::DataHappinessKey::Day, day);
    Saved().SetString(Time, StoredTime::In(0));
    if (Presents() == 0)
        return {};
    const auto& present = GameConfigManager::Instance->tableHappinessConfig.datas.at(static_cast<std::size_t>(day - 1));
    Give(present.Rewards);
    return present.Rewards;
}

int HappinessManager::Day()
{
    // The clamp keeps a stored day within the table even if the table has become shorter.
    return std::clamp(Saved().GetInt(DataKey::DataHappinessKey::Day), 0, Presents());
}

HappinessManager::Days HappinessManager::NextDays()
{
    // The integer division finds the start of the group: with nine presents, day 4 gives 4 / 3 * 3
    // = 3, so days 3 to 6 with one done. After day 9 the first group is shown again, with none
    // done.
    return DaysFrom(Day() < Presents() ? Day() / kDaysTogether * kDaysTogether : 0);
}

HappinessManager::Days HappinessManager::DaysOfLast()
{
    // One day back keeps a group that has just been filled: day 3 gives days 0 to 3 with three
    // done, where NextDays already gives 3 to 6 with none.
    return DaysFrom(std::max(Day() - 1, 0) / kDaysTogether * kDaysTogether);
}

HappinessManager::Days HappinessManager::DaysFrom(int first)
{
    const int end = std::min(first + kDaysTogether, Presents());
    return {first, end, Day() <= end ? Day() - first : 0};
}
