#pragma once

#include "data/DataManager.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "popups/RunningGame.h"

// A test on a hospital's floor, where a level is about to begin.
class RunningWard : public RunningGame
{
protected:
    void OpenWard(int level)
    {
        DataManager::GetDataWorldmap(1).Level(level);
        OpenWard();
    }
    void OpenWard()
    {
        TestGame::game.open("SceneGameplay");
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(GameController::Instance); }));
        Play();
    }

    static CusController& Ward() { return *CusController::Instance; }
};
