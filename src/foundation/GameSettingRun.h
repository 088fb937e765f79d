#pragma once

#include "foundation/RunKind.h"
#include "text/DateTime.h"

#include <vector>

// The level that runs: whether it plays, its boosters, what has happened in it.
struct GameSettingRun
{
    // A level plays while the first is set and the others aren't.
    static inline bool isPlayGame = false, isPauseGame = false, isEndGame = false;
    static bool LevelRuns() { return isPlayGame && !isPauseGame && !isEndGame; }

    // Set by whoever prepares a level, and back to Normal once its last popup has gone.
    static inline RunKind Run = RunKind::Normal;
    static bool IsEndLess() { return Run == RunKind::EndLess; } // in the hospital INTEndLess
    static bool isMiniEndLess() { return Run == RunKind::MiniEndLess; }
    static bool isEmergencyRush() { return Run == RunKind::EmergencyRush; }
    static inline int INTEndLess = 0, LvEndLessOld = 0, LvEndLessNew = 0, countEndLessMode = 0;
    static inline bool AutoEmergencyRush = false;
    static inline int VariablePlus = 0, ControlPlus = 0; // stage of an endless or Emergency Rush run

    static std::vector<int> Lst_Sick, List_ID_OrderCheckUp, List_ID_OrderMedicineStore;
    static std::vector<int> Group1, Group2, Group3;

    static inline bool isUsingFreeze = false, isUsingRocket = false, isUsingRobotService = false;
    static inline bool isUsingSuperMachine = false, isUsingDoubleRevenue = false;
    static inline bool isUsingCleanMachine = false, isUsingDoctorSkill = false;
    // Unlimited for some time: speed, doctors, double revenue, machines.
    static inline bool isInfinityBoost1 = false, isInfinityBoost2 = false;
    static inline bool isInfinityBoost3 = false, isInfinityBoost4 = false;
    static inline float TimeBoostFreeze = 0, TimeBoostRobotService = 0, TimeBoostCleanMachine = 0; // seconds left

    static inline bool CusOut = false;    // a patient's patience ran out
    static inline bool hadCusOut = false; // the same at any time of this level
    static inline bool CusTrash = false;  // the nurse threw something away
    static inline int CoinCusFinish = 0, CusFinishOrder = 0, CusOutOrder = 0, totalSmile = 0;

    static inline int collectedKey = 0, countServedOrder = 0, countServedOrderUsingFastTravel = 0;
    static inline int countServedOrder1s = 0, countCusFreeze = 0, countTreatPatient = 0;
    static inline int countPlacePatientGreen = 0, countCleanBed = 0, countStopWeather = 0;
    static inline int pointWcbTask2 = 0, pointWcbTask3 = 0; // beds cleaned, orders served
    static inline DateTime timeStartCheckup;                // by the device's clock

    static inline bool watchedAdsPatience = false, watchedAdsNMC = false;
    static inline bool watchedAdsNMT = false, watchedAdsNSC = false;
    static inline int NotificationGamePlay = 0;
    static inline bool isWarning = false;

    // Emergency Rush row and the server times at which its run began and ended.
    static inline int Event_Mode = 0, Event_Type = 0, Event_Condition1 = 0, Event_Condition2 = 0;
    static std::vector<int> Event_Goal;
    static std::vector<float> Event_TimeInit, Event_TimeWait;
    static inline float Event_TimeFirstCus = 0;
    static inline DateTime Event_TimePlayNew, Event_TimePlayOld;
};
