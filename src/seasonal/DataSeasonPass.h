#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "data/SavedRecords.h"

// How far the player is in one season.
struct ModelSSPData
{
    int ID = 0;    // of the season
    int Level = 0; // completed; the player sees one more
    int Score = 0; // towards the next one
    std::vector<int> ClaimStateFree = {}, ClaimStateFreeAds = {}, ClaimStateGold = {}; // levels, each less one
    std::string Type = "free";                                                         // "gold" with the gold pass
    int ShowIntro = 0; // 1 once the season has presented itself

    bool IsGold() const { return Type == "gold"; }
};
FIELDS(ModelSSPData, ID, Level, Score, ClaimStateFree, ClaimStateFreeAds, ClaimStateGold, Type, ShowIntro)

// The player's progress in every season. Whoever asks for a season that has no record makes one.
class DataSeasonPass final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::SeasonPass; }

    ModelSSPData GetSSPData(int sspID);
    bool CheckHasKeySPP(int sspID) { return records.Get(StorageKeyPrefix()).Contains(sspID); }
    void SaveSSPState(const ModelSSPData& season);
    void Forget(int sspID);

    // Points go on from level to level for as long as the next one is paid for.
    void AddScore(int sspID, int points, bool raiseEvents);
    void AddLevel(int sspID, int levels, bool raiseEvents);
    void AddClaimStateFree(int sspID, int index); // the second time it was the present for an advert
    void AddClaimStateGold(int sspID, int index);
    void SetType(int sspID, const std::string& type);
    void SetShowIntro(int sspID, int value);

    void LoadAllDatas(std::string_view ints = {}, std::string_view floats = {}, std::string_view texts = {}) override;

private:
    template <class Change>
    void Edit(int sspID, const Change& change);

    SavedRecords<ModelSSPData> records; // by season
};
