/*
 * Gives the achievements a storage category of their own and a method for each kind of event that
 * can be reported. Each of these methods hands the same label to NotBuilt and leaves its number
 * unused, so this class changes no progress and stores none itself. It adds no fields to its base
 * class either.
 */
#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "foundation/NotBuilt.h"

// The player's progress in the achievements and the patient album.
class DataAchievement final : public DataManagerBase
{
public:
    // Sets this class's storage category; another prefix would point to other saved entries.
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Achievement; }
    // The parameter has no name because its value isn't read, here and in the methods below.
    // Callers still have to pass an int, yet which one makes no difference to the outcome.
    void PlayForXHour(int) { NotBuilt("achievements"); }
    void DoNotLetTheNusreStop(int) { NotBuilt("achievements"); }
    void TheNurseWalk(int) { NotBuilt("achievements"); }
    void StartAmbulanceTreatment(int) { NotBuilt("achievements"); }
    void TakeCareOfPatients(int) { NotBuilt("achievements"); }
    void TreatmentStartsInGreenPatientMeter(int) { NotBuilt("achievements"); }
    void CompleteDiagnosticOrders(int) { NotBuilt("achievements"); }
    void LeaveAPatientAtDiagnostic(int) { NotBuilt("achievements"); }
    void HealPatients(int) { NotBuilt("achievements"); }
    void UseFreezeOnTheLastPatient(int) { NotBuilt("achievements"); }
    void PreventWeatherEffects(int) { NotBuilt("achievements"); }
    void EarnCoins(int) { NotBuilt("achievements"); }
    void CompleteLevels(int) { NotBuilt("achievements"); }
    void CompleteLevelsInWorld(int) { NotBuilt("achievements"); }
    void CompleteLevelWithoutLosingPatient(int) { NotBuilt("achievements"); }
    void CompleteOrders(int) { NotBuilt("achievements"); }
    void CompleteAnOrderWithinASecond(int) { NotBuilt("achievements"); }
    void FreezePatientAndWinLevel(int) { NotBuilt("achievements"); }
    void CollectKey(int) { NotBuilt("achievements"); }
    void CollectKeysInEndlessMode(int) { NotBuilt("achievements"); }
    void UsingBoostFastTravel(int) { NotBuilt("achievements"); }
    void SpendCoinOnUpgrade(int) { NotBuilt("achievements"); }
    void UnlockDevices(int) { NotBuilt("achievements"); }
    void FinishArchiveCenter(int) { NotBuilt("achievements"); }
};
