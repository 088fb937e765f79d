#pragma once

#include "core/Clocks.h"
#include "core/Routine.h"
#include "foundation/GameSetting.h"

// Seconds that only pass while the level runs: `const Until made = LevelTime(2); co_await made;`
inline Until LevelTime(float seconds)
{
    return Until(
        [left = seconds]() mutable
        {
            if (GameSetting::LevelRuns())
                left -= Clocks::FrameTime();
            return left <= 0;
        });
}
