#pragma once

#include "foundation/NotBuilt.h"

#include <map>
#include <vector>

// The hired doctors of one specialty.
struct DoctorItem
{
    int numDoctor = 0;
    std::vector<int> IdGender; // 0 woman, 1 man, in the order of hiring
};

// What the player has reached and bought, as the levels read it. So far only for this run of the game.
class GameData final
{
public:
    static int OnGetLevel()
    {
        NotBuilt("the player's level");
        return 1;
    }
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
