/*
 * Counts the player's progress, one record per achievement. A change takes a copy of the record,
 * alters it and stores it through Save; a new score is also shown to AchievementManager. The time
 * played differs: its seconds gather in memory and are added whenever the record is read, so
 * callers see the full total.
 */
#include "data/DataAchievement.h"

#include "foundation/GameSetting.h"
#include "retention/AchievementManager.h" // upwards: tells the player what he has achieved

namespace
{
constexpr int kSecondsBetweenSaves = 60;

int Sum(int score, int added)
{
    // Added in 64 bits and capped: 2147483600 + 100 gives 2147483647 instead of turning negative.
    const std::int64_t sum = std::int64_t{score} + added;
    return static_cast<int>(std::min<std::int64_t>(sum, std::numeric_limits<int>::max()));
}
}

void DataAchievement::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    DataManagerBase::LoadAllDatas(ints, floats, texts);
    // Records and seconds of the data held before must not run into what was just loaded.
    records.Drop();
    unsavedSeconds = 0;
}

ModelAchievementData DataAchievement::GetAchievementData(int achievementId)
{
    const ModelAchievementData* const known = records.Get(StorageKeyPrefix()).Find(achievementId);
    ModelAchievementData record = known ? *known : ModelAchievementData();
    record.id = achievementId;
    // With 120 stored and 30 unsaved, the caller gets 150.
    if (achievementId == kTimePlayed)
        record.sc = Sum(record.sc, unsavedSeconds);
    return record;
}

void DataAchievement::Save(const ModelAchievementData& record)
{
    if (record.id == kTimePlayed)
        unsavedSeconds = 0;
    records.Put(StorageKeyPrefix(), record.id, record, ToText(record));
}

void DataAchievement::AddScore(int achievementId, int score)
{
    SetScore(achievementId, Sum(GetAchievementData(achievementId).sc, score));
}

void DataAchievement::SetScore(int achievementId, int score)
{
    ModelAchievementData record = GetAchievementData(achievementId);
    record.sc = score;
    Save(record);
    AchievementManager::CheckShowNoti(record);
}

void DataAchievement::SetRecomment(int achievementId, int recomentLevel)
{
    ModelAchievementData record = GetAchievementData(achievementId);
    record.re = recomentLevel;
    Save(record);
}

void DataAchievement::AddLevel(int achievementId)
{
    ModelAchievementData record = GetAchievementData(achievementId);
    ++record.lv;
    Save(record);
}

void DataAchievement::DoNotLetTheNusreStop(int seconds)
{
    constexpr int kId = 10;
    if (seconds > GetAchievementData(kId).sc)
        SetScore(kId, seconds);
}

void DataAchievement::CompleteLevelsInWorld(int score)
{
    constexpr int kIds[] = {13, 14, 15, 27, 28, 29}; // of hospitals 1 to 6
    const int hospital = GameSetting::IDHospital();
    // Hospital 4 counts for achievement 27; one outside 1 to 6 counts for none.
    if (hospital >= 1 && hospital <= static_cast<int>(std::size(kIds)))
        AddScore(kIds[hospital - 1], score);
}

// Comes every second, so the seconds are stored now and then only.
void DataAchievement::PlayForXHour(int seconds)
{
    unsavedSeconds += seconds;
    // Fewer than 60 seconds are left waiting after this; SavePlayedTime stores them on demand.
    if (unsavedSeconds >= kSecondsBetweenSaves)
        SavePlayedTime();
    AchievementManager::CheckShowNoti(GetAchievementData(kTimePlayed));
}

void DataAchievement::SavePlayedTime()
{
    if (unsavedSeconds > 0)
        Save(GetAchievementData(kTimePlayed));
}
