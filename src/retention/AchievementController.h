#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "popups/PopWindowsBase.h"

// The book of achievements, patients and decoration.
class AchievementController final : public Single<AchievementController, PopWindowsBase>
{
public:
    void SelectTab(int) { NotBuilt("the achievement book"); } // 1 is decoration

    // Whether there is something to build that the player doesn't have yet.
    static bool CheckShowNotiDeco() { return false; }
    static bool CanAutoShowDeco() { return false; } // the cards are enough for it, and all levels are won
};
