#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "data/ModelAchievementData.h"
#include "data/SavedRecords.h"

// The player's progress in the achievements and the patient album. Each counter belongs to one achievement.
class DataAchievement final : public DataManagerBase
{
public:
    static constexpr int kTimePlayed = 20; // counts seconds, and is shown in hours
    static constexpr int kSecondsPerHour = 3600;

    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Achievement; }
    void LoadAllDatas(std::string_view ints = {}, std::string_view floats = {}, std::string_view texts = {}) override;

    ModelAchievementData GetAchievementData(int achievementId); // all 0 where nothing was counted yet
    void AddScore(int achievementId, int score);
    void SetScore(int achievementId, int score);
    void SetRecomment(int achievementId, int recomentLevel);
    void AddLevel(int achievementId);
    void SavePlayedTime(); // what was counted since it was last stored

    void TakeCareOfPatients(int score) { AddScore(1, score); }
    void CollectKey(int score) { AddScore(2, score); }
    void TheNurseWalk(int score) { AddScore(3, score); }
    void HealPatients(int score) { AddScore(4, score); }
    void CompleteDiagnosticOrders(int score) { AddScore(5, score); }
    void EarnCoins(int score) { AddScore(6, score); }
    void SpendCoinOnUpgrade(int score) { AddScore(7, score); }
    void PreventWeatherEffects(int score) { AddScore(8, score); }
    void LeaveAPatientAtDiagnostic(int score) { AddScore(9, score); }
    void DoNotLetTheNusreStop(int seconds); // keeps the longest time
    void UnlockDevices(int score) { AddScore(11, score); }
    void UseFreezeOnTheLastPatient(int score) { AddScore(12, score); }
    void CompleteLevelsInWorld(int score); // for the current hospital's achievement
    void CompleteLevelWithoutLosingPatient(int score) { AddScore(16, score); }
    void TreatmentStartsInGreenPatientMeter(int score) { AddScore(17, score); }
    void CompleteOrders(int score) { AddScore(18, score); }
    void CompleteLevels(int score) { AddScore(19, score); }
    void PlayForXHour(int seconds);
    void FreezePatientAndWinLevel(int score) { AddScore(21, score); }
    void UsingBoostFastTravel(int score) { AddScore(22, score); }
    void CompleteAnOrderWithinASecond(int score) { AddScore(23, score); }
    void FinishArchiveCenter(int score) { AddScore(24, score); }
    void StartAmbulanceTreatment(int score) { AddScore(25, score); }
    void CollectKeysInEndlessMode(int score) { AddScore(26, score); }

private:
    void Save(const ModelAchievementData& record);

    SavedRecords<ModelAchievementData> records;
    int unsavedSeconds = 0; // of the time played
};
