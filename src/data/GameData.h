#pragma once

#include "core/Fields.h"

#include <string>
#include <vector>

// The hired doctors of one specialty.
struct DoctorItem
{
    int numDoctor = 0;
    std::vector<int> IdGender; // 0 woman, 1 man, in the order of hiring
};
FIELDS(DoctorItem, numDoctor, IdGender)

// What the player has reached and bought, as the levels read it.
// A read of something that was never stored stores the default.
class GameData final
{
public:
    static int OnGetLevel(); // the next one to play on the current world map

    static float GetRankUpgrade(const std::string& key, float Default);
    static float GetRankUpgrade(const std::string& key, float Default, int idHos);
    static void SetRankUpgrade(const std::string& key, float SetRank); // also counts it for the world map

    static int GetNumTray();             // places on the nurse's tray
    static float GetSpeedNurse();        // units per second
    static float GetMoreAdsNurseSpeed(); // added to it for an advert

    // Seconds of a treatment, by illness
    static float GetSpeedHealing(int IDDoctor, float DefaultSpeedHealing);
    static void SetSpeedHealing(int IDDoctor, float SetSpeedHealing);

    static float GetSlot(int IDDevice, float DefaultSlot);
    static void SetSlot(int IDDevice, float SetSlot);
    static float GetSpeed(int IDDevice, float DefaultSpeed); // seconds of work
    static void SetSpeed(int IDDevice, float SetSpeed);
    static float GetRevenue(int IDRevenue, float DefaultRevenue);
    static void SetRevenue(int IDRevenue, float SetRevenue);
    static float GetPatience(int IDPatience, float DefaultPatience);
    static void SetPatience(int IDPatience, float SetPatience);
    static float GetDeviceAuto(int IDDeviceAuto, int DefaultDeviceAuto);
    static void SetDeviceAuto(int IDDeviceAuto, int SetDeviceAuto);
    static bool HasBedMaker(); // with which no bed needs the booster "CleanMachine"

    static DoctorItem GetDataDoctor(int IDDoctor);
    static void SetDataDoctor(int IDDoctor, int GenderDoctor); // hires one more
};
