#pragma once

#include "core/GameObject.h"
#include "foundation/NotBuilt.h"

// The rules of the season pass.
class SeasonPassManager
{
public:
    static inline bool canAutoShow = false; // a level of it was reached
    static inline bool canPlayAnim = false; // points were won

    static bool CanShowButton() { return false; }
    static int ID();           // of the current season
    static int IDSeasonPass(); // which look it has; that of 1 is shipped
    static bool DownDoneSSP() { return false; }
    // A template of the season's pack; empty when it isn't there.
    static Ref<GameObject> LoadObject(const std::string&) { return {}; }
    static void ResetData() { NotBuilt("the season pass"); }
};
