#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "data/SavedRecords.h"
#include "seasonal/SeasonTask.h"

struct SSPQuestData;

// One of the season's three daily tasks, by its place.
struct ModelSSPTaskData
{
    int ID = 0;                      // of the place, 1 to 3
    int CurrentQuest = -1;           // none was drawn yet
    int Score = 0;                   // goes on counting after the goal
    std::vector<int> ListQuest = {}; // drawn since all of the place's quests had their turn
    int RefreshCount = 0;            // quests given back for an advert
    int ClaimState = 0;              // 1: claimed
};
FIELDS(ModelSSPTaskData, ID, CurrentQuest, Score, ListQuest, RefreshCount, ClaimState)

// The daily tasks of the season pass. Each place has its own list of quests, and no two places the same quest.
class DataSSPTask final : public DataManagerBase
{
public:
    static constexpr int kPlaces = 3;

    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::SeasonPassTask; }

    ModelSSPTaskData GetSSPTaskData(int place);
    void SaveSSPState(const ModelSSPTaskData& task);

    // The place's quest, drawn if it has none. Empty where the table has nothing that fits.
    std::optional<SSPQuestData> Quest(int place);
    void RandomQuest(int place); // another one
    void SetClaimState(int place, int state);
    void CountRefresh(int place);
    void ReplaceClaimed(); // with the gold pass there is always another task
    void BeginDay();       // new tasks, or with the gold pass more changes of the same ones

    void AddQuestScore(SeasonTask quest, int points); // while the tasks are open

    void LoadAllDatas(std::string_view ints = {}, std::string_view floats = {}, std::string_view texts = {}) override;

private:
    std::vector<int> Fitting(const ModelSSPTaskData& task);

    SavedRecords<ModelSSPTaskData> records; // by place
};
