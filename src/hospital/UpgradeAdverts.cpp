/*
 * Manages four bonuses that adverts bring, of which one at a time is in force. Choose saves the
 * id, counts it and writes its amount into the GameSetting value that the levels read; Load does
 * the last step again from the save. IsOffered decides whether an advert may be shown. Ids run
 * from 1 to kCount, and 0 means none.
 */
#include "hospital/UpgradeAdverts.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"

namespace
{
struct Advert
{
    const char* place;
    std::string_view count; // key: how many were watched today
    float* value;           // that the levels read
};

const Advert& Of(int id)
{
    using namespace DataKey::CommonKey;
    // The order gives the ids: the first entry is id 1. Saves hold these ids, so entries must not
    // change places.
    static const std::array<Advert, UpgradeAdverts::kCount> adverts{{
        {"AdsNurseSpeed", CountAdsNurseSpeed, &GameSetting::MoreAdsNurseSpeed},
        {"AdsDoctorSpeed", CountAdsDoctorSpeed, &GameSetting::MoreAdsDoctorSpeed},
        {"AdsCusPatience", CointAdsCusPatience, &GameSetting::MoreAdsCusPatience},
        {"AdsCoinEarning", CointAdsCoinEarning, &GameSetting::MoreAdsCoinEarning},
    }};
    return adverts.at(static_cast<std::size_t>(id - 1));
}

DataCommon& Saved()
{
    return DataManager::GetDataModel().common;
}

void Apply(int id)
{
    // Clearing first keeps an earlier bonus from staying beside the new one.
    UpgradeAdverts::Clear();
    *Of(id).value = UpgradeAdverts::Amount(id);
}

const GameSetting::LoadInfoAdsUpgrade* Row(int id)
{
    const auto row = GameSetting::LoadInfoAdsUpgrade_.find(id);
    return row == GameSetting::LoadInfoAdsUpgrade_.end() ? nullptr : &row->second;
}
}

void UpgradeAdverts::Load()
{
    // The table has to be there first, because Apply takes the amount from it.
    ConnectDB::LoadInfoAdsUpgrade();
    Clear();
    if (const int chosen = Chosen(); chosen != 0)
        Apply(chosen);
}

int UpgradeAdverts::Chosen()
{
    const int id = Saved().GetInt(DataKey::CommonKey::AdsUpgrade);
    // A saved id outside the range counts as none, so Of is not asked for an entry that doesn't
    // exist.
    return id >= 1 && id <= kCount ? id : 0;
}

// They open one after another: one that is closed keeps those after it closed, too.
bool UpgradeAdverts::IsOffered(int id)
{
    for (int i = 1; i <= id; ++i) // row 0 stands for none
        if (const auto* const row = Row(i); !row || row->Open == 0 || row->LevelUnlock > GameData::OnGetLevel())
            return false;
    // A choice that is still in force blocks all four. The loop has already made sure that this
    // row exists.
    return Chosen() == 0 && Saved().GetInt(Of(id).count) < Row(id)->Limit;
}

float UpgradeAdverts::Amount(int id)
{
    const auto* const row = Row(id);
    return row ? static_cast<float>(row->RewardAds) : 0;
}

const char* UpgradeAdverts::Place(int id)
{
    return Of(id).place;
}

void UpgradeAdverts::Choose(int id)
{
    Saved().SetInt(DataKey::CommonKey::AdsUpgrade, id);
    Saved().SetInt(Of(id).count, Saved().GetInt(Of(id).count) + 1);
    Apply(id);
}

void UpgradeAdverts::Clear()
{
    for (int id = 1; id <= kCount; ++id)
        *Of(id).value = 0;
}
