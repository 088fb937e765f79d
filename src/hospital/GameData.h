#pragma once

#include "foundation/NotBuilt.h"

#include <map>
#include <string>
#include <vector>

// The hired doctors of one specialty.
struct DoctorItem
{
    int numDoctor = 0;
    std::vector<int> IdGender; // 0 woman, 1 man, in the order of hiring
};

// What the player has reached and bought, as the levels read it. Doctors so far only for this run of the game.
class GameData final
{
public:
    static int OnGetLevel(); // the next one to play on the current world map
    static float GetRankUpgrade(const std::string& key, float Default, int idHos);

    static DoctorItem GetDataDoctor(int IDDoctor) { return doctors[IDDoctor]; }
    static void SetDataDoctor(int IDDoctor, int GenderDoctor)
    {
        NotBuilt("hired doctors are kept");
        ++doctors[IDDoctor].numDoctor;
        doctors[IDDoctor].IdGender.push_back(GenderDoctor);
    }

private:
    static inline std::map<int, DoctorItem> doctors;
};
