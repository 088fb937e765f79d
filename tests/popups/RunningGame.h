#pragma once

#include "Wardvale.h"
#include "app/TestGame.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "foundation/Services.h"
#include "popups/UIController.h"
#include "tutorial/TutorialManage.h"

// A test of the whole game, in which nothing is open yet.
class RunningGame : public testing::Test
{
protected:
    RunningGame()
    {
        TutorialManage::isOff = true; // a test of tutorials switches them on
        Services::Start();
    }

    void Play(double seconds = TestGame::kFrameLength) { game.Seconds(seconds); }
    static UIController& Interface() { return *UIController::Instance; }

    TestGame game{Known()};

private:
    static std::uint64_t Known()
    {
        TestGame::game = Wardvale();
        return 1;
    }
};
