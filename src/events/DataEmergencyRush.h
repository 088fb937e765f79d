#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "data/SavedRecords.h"

// The player's part in one Emergency Rush.
struct ModelEventEmergencyRush
{
    int ID = 0;
    int ScoreTotal = 0; // of all runs
    int ClaimState = 0;
    int ScoreNeedPush = 0;      // part of the total that the server hasn't confirmed
    int JoinEvent = 0;          // 1: the server let the player in
    int FirstTimeShowIntro = 0; // 1: there is nothing left to claim
    int BestScore = 0;          // of a single run
    int JoinEventLeaderBoard = 0;
    int ClaimRewardBest = 0, ClaimRewardTotal = 0; // 1: granted
    int RankBestScore = 0, RankScoreTotal = 0;     // from 1; 0: none
};
FIELDS(ModelEventEmergencyRush, ID, ScoreTotal, ClaimState, ScoreNeedPush, JoinEvent, FirstTimeShowIntro, BestScore,
       JoinEventLeaderBoard, ClaimRewardBest, ClaimRewardTotal, RankBestScore, RankScoreTotal)

// The current Emergency Rush and the player's part in each.
class DataEmergencyRush final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::EventEmergencyRush; }

    ModelEventEmergencyRush GetEventEmergencyData(int id); // all 0 for an event without a record
    void SaveEventEmergencyRushState(const ModelEventEmergencyRush& record);

    void LoadAllDatas(std::string_view ints = {}, std::string_view floats = {}, std::string_view texts = {}) override;

private:
    SavedRecords<ModelEventEmergencyRush> records;
};
