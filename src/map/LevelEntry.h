#pragma once

#include "gameplay/LevelPreparation.h"

// Leads from the map into what is played next.
class LevelEntry
{
public:
    bool isPlayMiniGame = false; // the next level is a mini-game

    void ClickBtnPlay();
    static void ClickBtnPlayEndLessLevel();
    static bool StartEmergencyRush(); // false where its hospital isn't on the device
    static void LoadDBMinigameEndless() { LevelPreparation::MiniEndLess(); }
    static void LoadGroup() { LevelPreparation::LoadGroup(); }
    static void OpenLevelStart(); // the popup stands in the level's scene, and starts it

private:
    static void PlayMiniGame(int level);
    static void PlayLevel(int level);
};
