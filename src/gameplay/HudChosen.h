#pragma once

#include "gameplay/HudGoal.h"
#include "gameplay/LevelBooster.h"

#include <array>

// The boosters that were chosen before the level, on its screen. Unlimited ones show how much of their time is left.
class HudChosen : public HudGoal
{
public:
    std::vector<Ref<GameObject>> IconBoost, objInfinity; // in the order of LevelBooster::At
    std::vector<Ref<ProgressBar>> lstProgressBar;
    Ref<Image> imgBlur; // behind them

    void AnimUseBoost();

protected:
    void CountTimeBoostInfi(); // every second

private:
    void End(int slot);

    std::array<int, LevelBooster::kCount> lstTime{}; // seconds that were left when each was seen first
};
FIELDS(HudChosen, IconBoost, objInfinity, lstProgressBar, imgBlur)
