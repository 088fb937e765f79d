#pragma once

#include <string>
#include <vector>

// Plays the game from the loading scene through two levels, draws every frame and prints how long they took: what
// only happens now and then, such as a popup that opens, shows in no average.
void MeasurePlaythrough(int width, int height);

// The same for one level, when the player has come that far.
void MeasureLevel(int width, int height, int level);

// A map with all its decorations, or a popup on it: its opening, its rest and being dragged.
void MeasureScreen(int width, int height, const std::string& name);

// Presents and offers that came up on the map by themselves.
void CloseAll(class TestGame& game);

// What MeasureScreen can be asked for.
std::vector<std::string> AllScreens();
