#pragma once

#include "core/Fields.h"

// Mode, goals and pace of one level.
struct TableGameplay
{
    int Level = 0;
    int Mode = 0; // 0 serve Cus patients, 1 play for Time, 5 reach Goal1, 6 endless run, 7 Emergency Rush
    int Type = 0; // what counts: 1 coins, 2 served orders
    int Cus = 0;
    float Time = 0;     // seconds
    int Condition1 = 0; // 1: a patient who leaves loses the level
    int Condition2 = 0; // 1: throwing something away loses it
    int Goal1 = 0, Goal2 = 0, Goal3 = 0;
    std::vector<float> Weather; // seconds to the first weather, seconds between two
    int Difficulty = 0;
    int DifficultLevel = 0; // the difficulty offered first, 0: there is no choice
    float SpeedCus = 0, TimeFirstCus = 0;

    void Complete() const;
};
FIELDS(TableGameplay, Level, Mode, Type, Cus, Time, Condition1, Condition2, Goal1, Goal2, Goal3, Weather, Difficulty,
       DifficultLevel, SpeedCus, TimeFirstCus)

// Who comes in one level and what they ask for; the numbers are for a batch of AllCus patients.
struct TableCusOrder
{
    int AllCus = 0;
    int Check = 0;            // check-up patients
    std::vector<int> TypeCus; // sick, check-up, emergency
    std::vector<int> List_ID_Order;
    std::vector<int> NumOrder; // orders of one, two and three things
    std::vector<int> CusOrder; // patients with one, two and three orders

    void Complete() const;
};
FIELDS(TableCusOrder, AllCus, Check, TypeCus, List_ID_Order, NumOrder, CusOrder)

// Patience and times of arrival in one level, in seconds.
struct TableinfoCus
{
    float TimeWait = 0, TimeInit = 0, TimeStartSOS = 0;
    float TimeMachineWaterAuto = 0;                  // patience that a drink adds
    float StateWaterAuto = 0;                        // 1: the water machine serves by itself
    std::vector<float> ListCusWays, ListTimeInitWay; // patients of each wave, seconds between them
    std::vector<float> NumSOS, Sos_time_init;
    std::vector<float> Weather; // seconds to the first drink, seconds between two

    void Complete() const;
};
FIELDS(TableinfoCus, TimeWait, TimeInit, TimeStartSOS, TimeMachineWaterAuto, StateWaterAuto, ListCusWays,
       ListTimeInitWay, NumSOS, Sos_time_init, Weather)

// The level that opens an order of a hospital.
struct TableLevelUnlock
{
    int ID = 0;
    std::string Name;
    int Lv_unlock = 0, ID_Order = 0;

    void Complete() const;
};
FIELDS(TableLevelUnlock, ID, Name, Lv_unlock, ID_Order)

// The levels after which the doctors of one specialty are due.
struct TableinfoDoctor
{
    int ID = 0;
    int Lv_unlock = 0;     // first doctor
    int LevelUnlockBs = 0; // second doctor
};
FIELDS(TableinfoDoctor, ID, Lv_unlock, LevelUnlockBs)

// An upgrade for one level in return for an advert.
struct AdsUiUpgrade
{
    int ID = 0, Active = 0;
    std::string Name, KeyI2;
    int RewardAds = 0, LevelUnlock = 0, Open = 0, Limit = 0;
};
FIELDS(AdsUiUpgrade, ID, Active, Name, KeyI2, RewardAds, LevelUnlock, Open, Limit)

// A pull-the-pin level as it is played.
struct TableinfoMiniGamePullPin
{
    int Level = 0, LevelMode = 0, ModePin = 0, Goal = 0, NumReal = 0, NumFake = 0;
    std::vector<int> ListIDReward, NumReward;
    std::vector<float> ListBonusReward;
    float SpeedRandom = 0;
    int StateOnOff = 0, PlusSpeed = 0, TypeWin = 0;
};
FIELDS(TableinfoMiniGamePullPin, Level, LevelMode, ModePin, Goal, NumReal, NumFake, ListIDReward, NumReward,
       ListBonusReward, SpeedRandom, StateOnOff, PlusSpeed, TypeWin)

// The endless run of a hospital; its lists have one entry for each stage.
struct TableinfoMiniGameEndless
{
    int Mode = 0, Type = 0, Condition1 = 0, Condition2 = 0, Time = 0, Goal1 = 0, Goal2 = 0, Goal3 = 0;
    std::vector<float> E_TimeFirstCus, E_SpeedCus, E_TimeWait, E_TimeInit, E_Weather;
    std::vector<float> E_ListCusWays0, E_ListTimeInitWay0, E_ListCusWays1, E_ListTimeInitWay1, E_ListCusWays2,
        E_ListTimeInitWay2;
    float E_Ratio = 0; // of the coins paid out
};
FIELDS(TableinfoMiniGameEndless, Mode, Type, Condition1, Condition2, Time, Goal1, Goal2, Goal3, E_TimeFirstCus,
       E_SpeedCus, E_TimeWait, E_TimeInit, E_Weather, E_ListCusWays0, E_ListTimeInitWay0, E_ListCusWays1,
       E_ListTimeInitWay1, E_ListCusWays2, E_ListTimeInitWay2, E_Ratio)

// The Emergency Rush run of a hospital.
struct TableinfoEvenyEndlessLevel
{
    int Event_Mode = 0, Event_Type = 0, Event_Condition1 = 0, Event_Condition2 = 0;
    std::vector<int> Event_Goal;
    std::vector<float> Event_TimeInit, Event_TimeWait;
    float Event_TimeFirstCus = 0;
};
FIELDS(TableinfoEvenyEndlessLevel, Event_Mode, Event_Type, Event_Condition1, Event_Condition2, Event_Goal,
       Event_TimeInit, Event_TimeWait, Event_TimeFirstCus)
