#pragma once

#include "core/Fields.h"
#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "seasonal/HappinessTask.h"

enum class HappinessTaskState
{
    DoIt,  // drawn
    Doing, // the player has taken it on: from now on it scores
    Claim,
    Completed
};
ENUM_NAMES(HappinessTaskState, DoIt, Doing, Claim, Completed)

// How far one of the day's three tasks has come.
struct ModelHappinessTaskData
{
    int id = 0;         // of the slot
    int ct = 0;         // the task; 0 while none is drawn
    int sc = 0, gl = 0; // score and goal
    HappinessTaskState st{};
};
FIELDS(ModelHappinessTaskData, id, ct, sc, gl, st)

// The Happiness board and its three tasks.
class DataHappinessTask final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Happiness; }

    // Only counts while the task is under way.
    void AddTaskScore(HappinessTask task, int score);

    ModelHappinessTaskData GetHappinessTaskData(int slot);
    void SetTask(int slot, int task, int goal);
    void SetState(int slot, HappinessTaskState state);
    void Clear(); // all three, for a new day

    void LoadAllDatas(std::string_view ints = {}, std::string_view floats = {}, std::string_view texts = {}) override;
    void DeleteAll() override;

private:
    using Tasks = OrderedMap<int, ModelHappinessTaskData>;
    Tasks& Loaded();
    void Save(const ModelHappinessTaskData& task);

    std::optional<Tasks> tasks; // by slot, read at first use
};
