#pragma once

// What a win pays for the chosen difficulty, besides the coins that the patients leave.
struct LevelRewards
{
    static void Load(int difficult); // 0: nothing, unless the level is endless
};
