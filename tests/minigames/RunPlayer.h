#pragma once

#include "app/TestGame.h"
#include "minigames/run/CusMinigameRun.h"
#include "minigames/run/MiniGameRunController.h"
#include "minigames/run/SpawnItemMinigameRun.h"

#include <algorithm>
#include <map>
#include <tuple>

// Drives the ambulance round everything that lies on the road, a few seconds ahead.
class RunPlayer
{
public:
    void Drive()
    {
        known.clear();
        MiniGameRunController& run = *MiniGameRunController::Instance;
        if (!run.IsMoving() || run.isWin || IsBetweenLanes())
            return;
        const int lane = run.line;
        int best = lane;
        for (const int next : {lane - 1, lane + 1})
            if (next >= 1 && next <= 3 && SecondsSafe(lane, next, 0) > SecondsSafe(lane, best, 0) + kStep / 2)
                best = next;
        if (best != lane)
            run.ClickLine(best);
    }

private:
    static constexpr float kStep = 0.3f, kAhead = 3; // a change of lanes takes nearly a step

    static bool IsBetweenLanes()
    {
        const MiniGameRunController& run = *MiniGameRunController::Instance;
        return std::abs(CusMinigameRun::Instance->Object()->Position().y - run.Lane(run.line)->Position().y) > 0.01f;
    }

    static bool IsFree(int lane, float when)
    {
        const MiniGameRunController& run = *MiniGameRunController::Instance;
        const float cart = CusMinigameRun::Instance->Object()->Position().x;
        const float reach = CusMinigameRun::Instance->reach.x + 0.1f;
        return std::ranges::none_of(SpawnItemMinigameRun::Instance->lstItemSpawn,
                                    [&](const auto& item)
                                    {
                                        if (!item || !item->IsObstacle() || item->lane != lane)
                                            return false;
                                        const float x = item->Object()->Position().x - cart - run.speedItem * when;
                                        return x > -reach && x < reach + run.speedItem * kStep;
                                    });
    }

    // How long he can drive on if he takes that way now.
    float SecondsSafe(int from, int to, float when)
    {
        const auto [place, isNew] = known.try_emplace({from, to, when}, when);
        float& longest = place->second;
        if (!isNew || when >= kAhead || !IsFree(from, when) || !IsFree(to, when))
            return longest;
        for (const int next : {to, to - 1, to + 1})
            if (next >= 1 && next <= 3)
                longest = std::max(longest, SecondsSafe(to, next, when + kStep));
        return longest;
    }

    std::map<std::tuple<int, int, float>, float> known; // many ways lead to the same place
};
