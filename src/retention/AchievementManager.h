#pragma once

#include <vector>

// The rules of the achievements. There are none yet.
class AchievementManager
{
public:
    static inline std::vector<int> listIDRecomment; // to be recommended to the player

    static bool CanClaimAchievement() { return false; }
};
