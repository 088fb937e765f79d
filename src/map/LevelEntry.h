#pragma once

#include "foundation/RunKind.h"
#include "gameplay/LevelPreparation.h" // upwards: prepares the level that it leads to

// Leads from the map into what is played next.
class LevelEntry
{
public:
    bool isPlayMiniGame = false; // the next level is a mini-game

    void ClickBtnPlay();
    static void ClickBtnPlayEndLessLevel();
    static bool StartEmergencyRush(); // false where its hospital isn't on the device
    // An endless mini-game in any hospital; the player returns to this one. False where its pack isn't there.
    static bool StartMiniEndLess(int hospital);
    static void LoadDBMinigameEndless() { LevelPreparation::MiniEndLess(); }
    static void LoadGroup() { LevelPreparation::LoadGroup(); }
    static void OpenLevelStart(); // the popup stands in the level's scene, and starts it

private:
    static bool OpenRun(int hospital, void (*prepare)());
    static void PlayMiniGame(int level);
    static void PlayLevel(int level);
};
