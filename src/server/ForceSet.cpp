/*
 * Overwrites the player's values with those of a forced letter, then moves him to its level. Apply
 * sets the rewards one by one and, if the letter names a level, lets ForceLevel rewrite the
 * progress before it opens the map of the resulting hospital. ForceLevel walks the built hospitals
 * in table order: those before the level are completed and their decorations bought, and the one
 * that holds it becomes current. The cards are set to the level first, because the purchases are
 * paid from them.
 */
#include "server/ForceSet.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "data/PurchaseKeys.h"
#include "foundation/GameRewards.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedRows.h"
#include "foundation/TableHospitals.h"
#include "map/SceneLoadingHandle.h"
#include "retention/PatientData.h" // upwards: has met all patients up to there

namespace
{
constexpr const char *kChange = "Email", *kDetail = "Email_ForceSet", *kClaim = "CLAIM_EMAIL";

void SetBooster(BOOST_TYPE booster, int quantity)
{
    DataManager::m_DataCurrency().SetBoost(booster, kClaim, "FORCESET", quantity, false);
    GameUtils::TrackEventBoost(DataCurrency::GetBoostName(booster), quantity, TYPE_ECONOMY::FORCESET, kDetail);
}

std::vector<HospitalItemData> BuiltHospitals()
{
    auto hospitals = GameConfigManager::Instance->tableHospitals.At(GameSetting::IDWorldMap);
    std::erase_if(hospitals, [](const HospitalItemData& hospital) { return hospital.ComingSoon != 0; });
    return hospitals;
}

using Decoration = OrderedMap<int, ItemDecorCfg>;

Decoration DecorationOf(int hospital)
{
    return TableFiles::Load<Decoration>("Decorate_Hos" + std::to_string(hospital));
}

// Its cards are taken from those of the map, and it counts as a star.
void Buy(const ItemDecorCfg& item, int hospital)
{
    DataHospital& place = DataManager::GetDataHospital(hospital);
    ModelDecorateData record = place.dataDecorate.GetDecorateData(item.ID);
    record.Unlock = 1;
    place.dataDecorate.SetData(record);
    place.TotalStars(place.TotalStars() + 1);
    const DataWorldmap& map = DataManager::GetDataWorldmap(1);
    // The price is the item's Star value, and the total stops at 0: 3 cards less 5 give 0, not -2.
    map.TotalCard(std::max(map.TotalCard() - item.Star, 0));
}
}

int ForceSet::LevelOf(const EmailData& mail)
{
    const auto maps = mail.ParseResDatas();
    // Of several entries the first one counts, and its id isn't used.
    return maps.empty() ? 0 : maps.front().level;
}

void ForceSet::Apply(const EmailData& mail)
{
    for (const GameRewardItem& reward : mail.ParseRewards())
        SetValue(reward);
    const int level = LevelOf(mail);
    if (level < 1)
        return;
    ForceLevel(level);
    // Comes last, as it reads the hospital that ForceLevel has just stored.
    SceneLoadingHandle::OpenMap(GameSetting::IDHospital());
}

void ForceSet::SetValue(const GameRewardItem& reward)
{
    // A reward without a map of its own goes to the current one.
    const int quantity = reward.quantity, map = reward.map_id == 0 ? GameSetting::IDWorldMap : reward.map_id;
    DataModel& model = DataManager::GetDataModel();
    if (const auto booster = GameRewards::BoosterOf(reward.type))
        return GameRewards::IsTimed(reward.type)
                   ? model.currency.SetBoostInfi(reward.type, kClaim, "FORCESET", quantity, false)
                   : SetBooster(*booster, quantity);
    switch (reward.type)
    {
    case REWARD_TYPE::COIN:
        return DataManager::SetWorldmapCoin(map, quantity, kChange, kDetail, true);
    case REWARD_TYPE::GEM:
        return model.currency.SetGem(quantity, TYPE_ECONOMY::FORCESET, kChange, kDetail, true);
    case REWARD_TYPE::DOLA:
        return model.currency.SetUSD(quantity, false);
    case REWARD_TYPE::KEY:
        return DataManager::GetDataWorldmap(map).TotalKeys(quantity);
    case REWARD_TYPE::NO_ADS:
        return model.iap.SetInt(DataKey::IAPKey::NoAds, quantity);
    case REWARD_TYPE::HEART:
    case REWARD_TYPE::INFINITY_HEART:
    case REWARD_TYPE::AVATAR:
    case REWARD_TYPE::FRAME:
    case REWARD_TYPE::POINT_SSP:
    case REWARD_TYPE::RANK_SSP: // these are added all the same
        return GameUtils::SaveGameRewardItem(reward, kChange, TYPE_ECONOMY::FORCESET, kDetail, true);
    default:
        return;
    }
}

void ForceSet::ForceLevel(int level)
{
    const auto hospitals = BuiltHospitals();
    // With 60 as the last level, 100 becomes 61, which stands for everything done. At least one
    // hospital has to be built, or back() has nothing to return.
    level = std::min(level, hospitals.back().LastLevel() + 1); // beyond it there is nothing
    const DataWorldmap& map = DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
    map.TotalCard(level);
    map.Level(level);
    DataCurrency& currency = DataManager::m_DataCurrency();
    currency.TotalLevelNormal(level);
    currency.TotalPoint(level + currency.TotalLevelEndLess());

    int current = hospitals.back().ID;
    for (const HospitalItemData& hospital : hospitals)
    {
        // With last levels 20, 40 and 60, level 41 completes two hospitals and stops at the third.
        // Level 61 lies beyond them all and stops there too, through the test for the last ID.
        if (hospital.LastLevel() >= level || hospital.ID == hospitals.back().ID)
        {
            current = hospital.ID;
            break;
        }
        const DataHospital& done = DataManager::GetDataHospital(hospital.ID);
        for (const ModuleInt* const star : {&done.CompleteStar1, &done.CompleteStar2, &done.CompleteStar3})
            (*star)(1);
        CheckCardDecor(level, hospital.ID);
    }
    map.HospitalUnlocked(current);
    GameSetting::IDHospital(current);
    CheckCardDecorCurrentHos(level, current);
    PatientData::MeetAll();
}

// An earlier hospital has all that could be bought there by now.
void ForceSet::CheckCardDecor(int level, int hospital)
{
    // Buy counts the stars up again from here; without the reset a repeated letter would count
    // them twice.
    DataManager::GetDataHospital(hospital).TotalStars(0);
    for (const auto& [id, item] : DecorationOf(hospital))
        if (level >= item.LevelUnlock)
            Buy(item, hospital);
        else if (!DataManager::GetItemDecorUnlock(hospital, item.ID))
            return;
}

// In the current one the player keeps what he has.
void ForceSet::CheckCardDecorCurrentHos(int level, int hospital)
{
    DataManager::GetDataHospital(hospital).TotalStars(0);
    for (const auto& [id, item] : DecorationOf(hospital))
        if (!DataManager::GetItemDecorUnlock(hospital, item.ID))
            return;
        else if (item.LevelUnlock <= level)
            Buy(item, hospital);
}
