/*
 * Keeps one happiness task per slot, with its score, goal and state. The tasks are read from their
 * preference on first use and then held in memory; Save updates both and reports the changed task
 * for syncing. Whatever replaces or deletes the preference must also drop the copy in memory.
 */
#include "seasonal/DataHappinessTask.h"

#include "data/DataSyncUtils.h"
#include "data/StoredJson.h"
#include "map/MapButtonController.h"
#include "seasonal/HappinessManager.h"
#include "storage/Preferences.h"

namespace
{
constexpr const char* kTasks = DataKey::DataCategory::Happiness; // a preference of its own beside the module's three
}

void DataHappinessTask::AddTaskScore(HappinessTask task, int score)
{
    if (!HappinessManager::CanShowButton())
        return;
    const int slot = SlotOf(task);
    ModelHappinessTaskData current = GetHappinessTaskData(slot);
    // Only the task that now holds the slot gets points, and only until its goal is reached.
    if (current.ct != IdOf(task) || current.st != HappinessTaskState::Doing)
        return;
    current.sc += score;
    // With a goal of 10, 9 points plus 3 are saved as 12 and make the task claimable.
    const bool reached = current.sc >= current.gl;
    if (reached)
        current.st = HappinessTaskState::Claim;
    // Saved before the button is checked, so that the check finds the new state.
    Save(current);
    if (reached)
        MapButtonController::CheckButton(HappinessManager::kButton);
}

ModelHappinessTaskData DataHappinessTask::GetHappinessTaskData(int slot)
{
    if (const auto* const task = Loaded().Find(slot))
        return *task;
    const ModelHappinessTaskData fresh{.id = slot};
    Save(fresh);
    return fresh;
}

void DataHappinessTask::SetTask(int slot, int task, int goal)
{
    // Score and state aren't given, so they start again from their defaults.
    Save({.id = slot, .ct = task, .gl = goal});
}

void DataHappinessTask::SetState(int slot, HappinessTaskState state)
{
    ModelHappinessTaskData task = GetHappinessTaskData(slot);
    task.st = state;
    Save(task);
}

void DataHappinessTask::Clear()
{
    Preferences::DeleteKey(kTasks);
    // Otherwise the next Save would write the old tasks back.
    tasks.reset();
}

DataHappinessTask::Tasks& DataHappinessTask::Loaded()
{
    if (!tasks)
        tasks = StoredJson::Load<Tasks>(kTasks, Preferences::GetString(kTasks));
    return *tasks;
}

void DataHappinessTask::Save(const ModelHappinessTaskData& task)
{
    Loaded()[task.id] = task;
    Preferences::SetString(kTasks, ToText(*tasks));
    DataSyncUtils::AddChangedKey(kTasks, std::to_string(task.id), ToText(task));
}

void DataHappinessTask::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    DataManagerBase::LoadAllDatas(ints, floats, texts);
    // The next access reads the preference again.
    tasks.reset();
}

void DataHappinessTask::DeleteAll()
{
    DataManagerBase::DeleteAll();
    Clear();
}
