/*
 * Runs the whole game inside a test and steps its clock by hand, so that results don't hang on the
 * speed of the machine.
 */
#pragma once

#include "SunnyWard.h"
#include "app/Engine.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "draw/View.h"
#include "ui/UIController.h"

// The game with its real templates, without a window. Time passes only by Play.
class RunningGame : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(1e9);
        View::ScreenSize({1920, 1080});
        SetUpEngine();
        const Game game = SunnyWard();
        game.registerComponents();
        game.setUp();
        Play();
    }
    void TearDown() override { World::Clear(); }

    static void Play(double seconds = 0.02)
    {
        constexpr double frame = 0.02;
        // Half a frame less keeps rounding from adding a frame: 0.02 seconds give one, 1 second
        // gives 50.
        for (double time = 0; time < seconds - frame / 2; time += frame)
        {
            // The clock goes first, so that the frame sees the new time.
            Clocks::Step(frame);
            World::Frame();
        }
    }

    static UIController& Interface() { return *UIController::Instance; }
};
