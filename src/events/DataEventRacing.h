#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "data/SavedRecords.h"

// The player's part in one race.
struct ModelEventRacingData
{
    int ID = 0;
    int Score = 0;              // of all won levels
    int ClaimState = 0;         // chests on the way that were taken
    int ScoreNeedPush = 0;      // part of the score that the server hasn't confirmed
    int JoinEvent = 0;          // 1: the server let the player in
    int FirstTimeShowIntro = 0; // 1: it was shown
    int ClaimBoxRankTop = 0;    // 1: the chest for the final position was granted
    int ScoreOld = 0;           // from which the shown score counts up
    int JoinEventLeaderBoard = 0;
};
FIELDS(ModelEventRacingData, ID, Score, ClaimState, ScoreNeedPush, JoinEvent, FirstTimeShowIntro, ClaimBoxRankTop,
       ScoreOld, JoinEventLeaderBoard)

// The current race and the player's part in each.
class DataEventRacing final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::EventRacing; }

    ModelEventRacingData GetEventRacingData(int id); // all 0 for a race without a record
    void SaveEventRacingState(const ModelEventRacingData& record);

    void LoadAllDatas(std::string_view ints = {}, std::string_view floats = {}, std::string_view texts = {}) override;

private:
    SavedRecords<ModelEventRacingData> records;
};
