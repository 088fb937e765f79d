#pragma once

#include <map>
#include <string>
#include <vector>

// The rows of the level being played and the upgrades of its hospital, copied from the tables when it is prepared.
struct GameSettingLevel
{
    // One order of the hospital and the player level that opens it.
    struct LoadInfoItem
    {
        int ID_Item = 0;
        std::string Name_Item;
        int Lv_unlock_Item = 0, ID_Order_Item = 0;
    };

    // One specialty: its first doctor comes after Lv_UnlockBs, the second after LevelUnlockBs.
    struct LoadInfoDoctor
    {
        int ID = 0, Lv_UnlockBs = 0, LevelUnlockBs = 0;
    };

    // An upgrade for one level, given for watching an advert.
    struct LoadInfoAdsUpgrade
    {
        int ID = 0, Active = 0;
        std::string Name, KeyI2;
        int LevelUnlock = 0, Open = 0, Limit = 0, RewardAds = 0;
    };

    // By position in the table.
    static std::map<int, LoadInfoItem> LoadInfoItem_;
    static std::map<int, LoadInfoDoctor> LoadInfoDoctor_;
    static std::map<int, LoadInfoAdsUpgrade> LoadInfoAdsUpgrade_;

    static inline int Level = 0, Mode = 0, Type = 0, Cus = 0;
    static inline int Condition1 = 0, Condition2 = 0;
    static inline int Goal1 = 0, Goal2 = 0, Goal3 = 0;
    static inline int GoalLevel = 0; // the goal of the chosen difficulty
    static inline int Num = 0;
    static inline float Time = 0;
    static inline float SpeedCus = 0, TimeFirstCus = 0;
    static std::vector<float> Weather; // seconds to the first weather, seconds between two
    static inline int Difficulty = 0;
    static inline int OpenDifficulty = 0; // the difficulty offered first; 0: there is no choice

    static inline int CoinBed = 0, CoinCusFinishBed = 0, CoinCusFinishSos = 0;
    static inline float SpeedMove = 0, SpeedDoctorNPC = 0;
    static inline int SmileBedvCheck = 1;

    static inline int AllCus = 0, Check = 0;
    static std::vector<int> TypeCus, List_ID_Order, NumOrder, CusOrder;

    static inline float TimeWait = 0, TimeInit = 0, TimeStartSOS = 0;
    static inline float TimeMachineWaterAuto = 0, StateWaterAuto = 0;
    static std::vector<float> ListCusWays, ListTimeInitWay, ListCusSos, Sos_time_init, TimeWaterAutor;

    static inline float SpeedHealing_Default = 0;
    static inline int IDDoctor1 = 1, IDDoctor2 = 2, IDDoctor3 = 3, IDDoctor4 = 4, IDDoctor5 = 5;
    static std::vector<int> DeviceID, DeviceSlot, RevenueID, RevenueCoin, PatienceID, PatienceUnlockLevel;
    static std::vector<float> DeviceSpeed;

    // What the chosen advert upgrade adds: percent, percent, seconds, coins.
    static inline float MoreAdsNurseSpeed = 0, MoreAdsDoctorSpeed = 0, MoreAdsCusPatience = 0, MoreAdsCoinEarning = 0;
};
