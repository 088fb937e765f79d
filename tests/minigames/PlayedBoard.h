#pragma once

#include "map/TableGamePullPin.h"
#include "minigames/PullPinGameController.h"
#include "minigames/RunningMiniGames.h"
#include "minigames/UIGameLosePullPin.h"
#include "minigames/UIGameWinPullPin.h"
#include "minigames/pins/PullPinBase.h"
#include "minigames/pins/PullPinCrossbar.h"
#include "physics/Body.h"

// A test in which boards of pins are played by taps.
class PlayedBoard : public RunningMiniGames
{
protected:
    // The figures of a level are those of its row, wherever it is played.
    void OpenBoard(bool isInPark, int level)
    {
        const auto& rows = GameConfigManager::Instance->tableGamePullPin.datas;
        const auto row = std::ranges::find_if(rows, [level](const ItemGamePullPin& candidate)
                                              { return candidate.ModePin == 1 && candidate.LevelMode == level; });
        ConnectDB::LoadInfoMiniGamePullPin(row->Level);
        GameSetting::StateOnOff = isInPark;
        Scenes::Open("MiniGame");
        ASSERT_TRUE(game.Until([] { return PullPinGameController::Instance && Game().isPLay; }, 10));
        RunUntilCalm(0.3);
    }

    static PullPinGameController& Game() { return *PullPinGameController::Instance; }
    static bool IsOver() { return Game().isWin || Game().isLose; }

    // By its rod or, where that has slid away, by its ring.
    void Pull(int pin)
    {
        const std::string name = "pin" + std::to_string(pin);
        game.Tap(game.CanTap(name + "/rod/ring") ? name + "/rod/ring" : name);
    }

    // Pulls one pin after another, each when all have come to rest. Pins are called by their digit.
    void Pull(const std::string& order)
    {
        for (const char pin : order)
        {
            if (IsOver())
                return;
            Pull(pin - '0');
            RunUntilCalm(0.5);
        }
    }

    void RunUntilCalm(double least)
    {
        constexpr double kMost = 9;
        const double end = Clocks::Game() + kMost;
        Play(least);
        for (int calm = 0; calm < 15 && !IsOver() && Clocks::Game() < end; calm = IsCalm() ? calm + 1 : 0)
            Play();
    }

    static bool IsCalm()
    {
        return std::ranges::none_of(Body::All(), [](const Body* body) { return body->Velocity().Length() > 0.14f; });
    }
};
