#pragma once

#include "minigames/TableItemMiniGameRun.h"
#include "minigames/run/RunItemKind.h"

#include <array>

// Decides what comes along the road: given shares of each kind over a whole run, and never too many obstacles or
// rewards in a row.
class RunPlan
{
public:
    static constexpr int kLanes = 3;

    void Begin(const ItemMiniGameRun& row, float totalItem);

    static const RunItemKind& KindOf(RunShare share); // the first of them

    int NextLane(); // never the last one again
    const RunItemKind& NextKind();

    float Quota(RunShare share) const { return quota.at(static_cast<std::size_t>(share)); }
    int Made(RunShare share) const { return made.at(static_cast<std::size_t>(share)); }

private:
    bool IsOpen(RunShare share) const { return static_cast<float>(Made(share)) < Quota(share); }
    bool Fits(const RunItemKind& kind) const;
    void Count(RunShare share);

    std::array<float, 6> quota{};
    std::array<int, 6> made{};
    int maxItemDie = 0, maxItemReward = 0;
    int countDie = 0, countReward = 0; // in a row
    int lane = -1;
};
