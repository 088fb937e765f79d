#pragma once

#include "data/ModelAchievementData.h"
#include "retention/TableAchievement.h"

// The rules of the achievements: what can be claimed, in which order the book lists them, and which were just reached.
class AchievementManager
{
public:
    static inline std::vector<int> listIDRecomment; // reached, and still to be announced on the map

    static bool CanClaimAchievement();
    static bool CanClaim(const AchievementItemData& row);
    // What the next level of an achievement asks for; nothing once all were claimed.
    static std::optional<int> Goal(const AchievementItemData& row);
    static int Gems(const AchievementItemData& row); // which it pays
    // What can be claimed comes first, what is finished last.
    static std::vector<AchievementItemData> SortListAchievement();
    static void ClaimAchievementEvent(int idAchievement);

    // After each change of a counter: notes once per level that its goal is reached.
    static void CheckShowNoti(const ModelAchievementData& modelData);

    static const AchievementItemData* Find(int idAchievement); // nullptr where the table has none
};
