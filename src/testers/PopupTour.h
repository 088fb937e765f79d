#pragma once

// Opens one popup of the game after the other.
struct PopupTour
{
    static void Next();
};
