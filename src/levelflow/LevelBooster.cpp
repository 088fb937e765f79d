/*
 * Describes the boosters a player can take into a level as one table, so that the same methods
 * serve them all. A row ties the booster's type to its settings, to the member function that gives
 * the end of its unlimited time, to its names in reports and to its fashion week task. The methods
 * look up stock and unlock level through the type, and Spend both takes a booster and tells the
 * tasks and the tracking.
 */
#include "levelflow/LevelBooster.h"

#include "seasonal/DataFashionWeek.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "foundation/TYPE_ECONOMY.h"
#include "levelflow/ManageBoostLevel.h"
#include "retention/DataAchievement.h"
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
    using Panel = ManageBoostLevel;
    // Built once, on the first call. The slot is the index into these rows and is not checked, so
    // 0 is Rocket and 3 is SuperMachine; moving a row changes what a slot means.
    static const LevelBooster all[kCount] = {
        {BOOST_TYPE::Rocket, GameSetting::isUsingRocket, Panel::isInfinityBoost1, &Saved::Boost_Rocket_Infi,
         "Boost_Double_Speed", "Double Speed", &Week::SetExcDoubleSpeed},
        {BOOST_TYPE::DoctorSkill, GameSetting::isUsingDoctorSkill, Panel::isInfinityBoost2,
         &Saved::Boost_DoctorSkill_Infi, "Boost_DoctorSkill", "Boost_DoctorSkill", &Week::SetExcDoubleSkill},
        {BOOST_TYPE::DoubleRevenue, GameSetting::isUsingDoubleRevenue, Panel::isInfinityBoost3,
         &Saved::Boost_DoubleRevenue_Infi, "Boost_Double_Earning", "Double_Earning", &Week::SetExcDoubleEarning},
        {BOOST_TYPE::SuperMachine, GameSetting::isUsingSuperMachine, Panel::isInfinityBoost4,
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
    // The row holds a pointer to a member function, which is called here on the currency data;
    // CountTime turns its result into the seconds.
    return ManageBoostLevel::CountTime((Currency().*end)());
}

void LevelBooster::Spend(const char* changeType, const char* popup, const char* place) const
{
    Currency().MinusBoost(type, changeType, popup, 1, true);
    DataModel& data = DataManager::GetDataModel();
    if (type == BOOST_TYPE::Rocket)
        data.achievement.UsingBoostFastTravel(1);
    data.happiness.AddTaskScore(HappinessTask::BoosterUsed, 1);
    (data.fashionWeek.*task)();

    // Owned() is asked after MinusBoost, so the report carries the stock that is left and not the
    // one before.
    ByteBrewTracking::TrackOneBoost(report, place, TYPE_ECONOMY::SPENT, name, Owned());
    if (GameSetting::isEmergencyRush())
        ByteBrewTracking::TrackEventEmergencyRush({.BoostSpent = report});
}
