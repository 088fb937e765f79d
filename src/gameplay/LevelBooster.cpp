/*
 * Describes the four boosters chosen before a level in one table, so that callers can treat them
 * alike by slot. Each row ties a type to its flags in GameSetting, its unlimited time in the saved
 * currency, its report texts and its task. The methods read the saved data afresh at each call and
 * keep no copy.
 */
#include "gameplay/LevelBooster.h"

#include "foundation/StoredTime.h"
#include "seasonal/DataFashionWeek.h"

#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "foundation/TYPE_ECONOMY.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"

namespace
{
DataCurrency& Currency()
{
    return DataManager::m_DataCurrency();
}
}

const LevelBooster& LevelBooster::At(int slot)
{
    using Saved = DataCurrency;
    using Week = DataFashionWeek;
    // The row order is the slot order, which the lists on the level's screen share. The flags are
    // bound by reference, so writing to a row changes GameSetting itself.
    static const LevelBooster all[kCount] = {
        {BOOST_TYPE::Rocket, GameSetting::isUsingRocket, GameSetting::isInfinityBoost1, &Saved::Boost_Rocket_Infi,
         "Boost_Double_Speed", "Double Speed", &Week::SetExcDoubleSpeed},
        {BOOST_TYPE::DoctorSkill, GameSetting::isUsingDoctorSkill, GameSetting::isInfinityBoost2,
         &Saved::Boost_DoctorSkill_Infi, "Boost_DoctorSkill", "Boost_DoctorSkill", &Week::SetExcDoubleSkill},
        {BOOST_TYPE::DoubleRevenue, GameSetting::isUsingDoubleRevenue, GameSetting::isInfinityBoost3,
         &Saved::Boost_DoubleRevenue_Infi, "Boost_Double_Earning", "Double_Earning", &Week::SetExcDoubleEarning},
        {BOOST_TYPE::SuperMachine, GameSetting::isUsingSuperMachine, GameSetting::isInfinityBoost4,
         &Saved::Boost_SuperMachine_Infi, "Boost_Supper_Machine", "Supper_Machine", &Week::SetExcSuperMachine}};
    return all[slot];
}

const BoostItemData& LevelBooster::Row() const
{
    return SharedTables::Booster(type);
}

bool LevelBooster::IsUnlocked() const
{
    return GameUtils::CheckUnlockFeature(Row().LevelUnlock);
}

int LevelBooster::Owned() const
{
    return Currency().GetBoost(type);
}

int LevelBooster::UnlimitedSeconds() const
{
    // A stored end that gives no time left becomes -1, which callers treat like any value up to 0
    // as over.
    return StoredTime::SecondsLeft((Currency().*end)()).value_or(-1);
}

void LevelBooster::Spend(const char* changeType, const char* popup, const char* place) const
{
    Currency().MinusBoost(type, changeType, popup, 1, true);
    DataModel& data = DataManager::GetDataModel();
    if (type == BOOST_TYPE::Rocket)
        data.achievement.UsingBoostFastTravel(1);
    // The happiness task counts each booster alike, whereas the next line calls the row's own
    // fashion week task.
    data.happiness.AddTaskScore(HappinessTask::BoosterUsed, 1);
    (data.fashionWeek.*task)();

    // Owned() is read after the booster was taken, so the report carries what remains.
    ByteBrewTracking::TrackOneBoost(report, place, TYPE_ECONOMY::SPENT, name, Owned());
    if (GameSetting::isEmergencyRush())
        ByteBrewTracking::TrackEventEmergencyRush({.BoostSpent = report});
}
