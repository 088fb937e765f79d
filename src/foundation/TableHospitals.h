#pragma once

#include "foundation/TableFiles.h"

// A hospital of a world map.
struct HospitalItemData
{
    int ID = 0;
    std::string Name;
    int UnlockLevel = 0; // its first level is the next one
    int TotalLevel = 0;
    int ComingSoon = 0;
    std::vector<int> IDReward, Reward; // for opening it
    float CoinCusFinishBed = 0, CoinBed = 0;
    float SpeedDoctor = 0, SpeedDoctorNPC = 0;
    int convert_GemToCoin = 0;
    std::string flagDownload; // version of its content pack
    std::string Link1And, Link2And, Link3And, Link1IOS, Link2IOS, Link3IOS;
    int TimeOut = 0; // seconds

    void Complete() const;
    int LastLevel() const { return UnlockLevel + TotalLevel; }
};
FIELDS(HospitalItemData, ID, Name, UnlockLevel, TotalLevel, ComingSoon, IDReward, Reward, CoinCusFinishBed, CoinBed,
       SpeedDoctor, SpeedDoctorNPC, convert_GemToCoin, flagDownload, Link1And, Link2And, Link3And, Link1IOS, Link2IOS,
       Link3IOS, TimeOut)

// The hospitals of each world map, hospital 1 first.
struct TableHospitals
{
    static constexpr const char* TABLE_NAME = "Hospital";
    using Maps = OrderedMap<int, std::vector<HospitalItemData>>;

    static Maps LoadLocalCfg();
};
