#pragma once

// What comes after the last level of a hospital: one that grows a little with every win.
struct EndLessLevels
{
    // Sets the level up from its row, which is loaded, and from how far the player has come there.
    static void SetInforEndLessLevel();
    static void CountWin();
};
