/*
 * Turns points into levels and keeps what was claimed, the type and the intro mark, one record for
 * each season. Every change reads a repaired copy through GetSSPData, alters it and puts it back
 * with SaveSSPState. AddScore and AddLevel save first and raise their events afterwards, so a
 * listener that asks for the season gets the new state.
 */
#include "seasonal/DataSeasonPass.h"

#include "data/DataManagerEvent.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/SeasonKeys.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassReward.h"
#include "services/ByteBrewTracking.h"

#include <algorithm>

namespace
{
int TopLevel()
{
    return SeasonPassManager::data().MaxRankGold;
}

// Returns how many levels the points have paid for.
int PassLevels(ModelSSPData& season)
{
    const auto& rows = GameConfigManager::Instance->tableSSPReward.datas;
    const int before = season.Level;
    // Row n holds the price of going from level n to n + 1. With prices of 100 and 120, a score of
    // 250 at level 0 ends at level 2 with 30 left. At the top level, or after the last row, the
    // points stay in Score unspent.
    while (season.Level < std::min(TopLevel(), static_cast<int>(rows.size())) &&
           season.Score >= rows[season.Level].Point)
        season.Score -= rows[season.Level++].Point;
    return season.Level - before;
}
}

ModelSSPData DataSeasonPass::GetSSPData(int sspID)
{
    const ModelSSPData* const known = records.Get(StorageKeyPrefix()).Find(sspID);
    ModelSSPData season = known ? *known : ModelSSPData{.ID = sspID};
    // Bounds what an old or damaged record may say, as PassLevels uses Level as an index. The
    // repaired values go into the copy; a known record is written again when someone saves it.
    season.Level = std::clamp(season.Level, 0, TopLevel());
    season.Score = std::max(season.Score, 0);
    if (SeasonPassManager::HasGoldPass(sspID)) // it is paid for, whatever became of the record
        season.Type = DataKey::DataSeasonPassKey::SSPTypeGold;
    if (!known)
        SaveSSPState(season);
    return season;
}

void DataSeasonPass::SaveSSPState(const ModelSSPData& season)
{
    records.Put(StorageKeyPrefix(), season.ID, season, ToText(season));
}

template <class Change>
void DataSeasonPass::Edit(int sspID, const Change& change)
{
    // Read, change and save in one go. The change gets the whole record, so what it doesn't touch
    // is kept.
    ModelSSPData season = GetSSPData(sspID);
    change(season);
    SaveSSPState(season);
}

void DataSeasonPass::AddScore(int sspID, int points, bool raiseEvents)
{
    ModelSSPData season = GetSSPData(sspID);
    season.Score += points;
    const int passed = PassLevels(season);
    SaveSSPState(season);
    if (passed > 0)
    {
        // Several levels gained at once lead to one notice check, but to one rank event each
        // further down.
        SeasonPassManager::canAutoShow = true;
        EventManager::RaiseOnCheckShowNotiEvent();
    }
    if (!raiseEvents)
        return;
    for (int level = 0; level < passed; ++level)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::RANK_SSP);
    DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::POINT_SSP);
}

void DataSeasonPass::AddLevel(int sspID, int levels, bool raiseEvents)
{
    ModelSSPData season = GetSSPData(sspID);
    // Levels given this way cost no points: Score stays as it is, towards the level that now comes
    // next. However many are given, one rank event follows.
    season.Level = std::min(season.Level + levels, TopLevel());
    SaveSSPState(season);
    EventManager::RaiseOnCheckShowNotiEvent();
    ByteBrewTracking::TrackSSP({{"Type", "CompleteLevel"}, {"LevelSSP", std::to_string(season.Level)}});
    if (raiseEvents)
        DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::RANK_SSP);
}

void DataSeasonPass::AddClaimStateFree(int sspID, int index)
{
    Edit(sspID,
         [index](ModelSSPData& season)
         {
             // Decided before the push, which would itself make the count positive. The first
             // claim of index 4 goes to ClaimStateFree, a second one to ClaimStateFreeAds.
             const bool again = std::ranges::count(season.ClaimStateFree, index) > 0;
             (again ? season.ClaimStateFreeAds : season.ClaimStateFree).push_back(index);
         });
}

void DataSeasonPass::AddClaimStateGold(int sspID, int index)
{
    Edit(sspID, [index](ModelSSPData& season) { season.ClaimStateGold.push_back(index); });
}

void DataSeasonPass::SetType(int sspID, const std::string& type)
{
    Edit(sspID, [&type](ModelSSPData& season) { season.Type = type; });
}

void DataSeasonPass::SetShowIntro(int sspID, int value)
{
    Edit(sspID, [value](ModelSSPData& season) { season.ShowIntro = value; });
}

void DataSeasonPass::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    DataManagerBase::LoadAllDatas(ints, floats, texts);
    records.Drop();
    MonthlyEvents::Forget(); // another save may know another season
}

void DataSeasonPass::Forget(int sspID)
{
    // The next GetSSPData for this season starts a new record at level 0.
    records.Remove(StorageKeyPrefix(), sspID);
}
