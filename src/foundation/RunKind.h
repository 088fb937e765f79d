#pragma once

// What kind of level is played.
enum class RunKind
{
    Normal,
    EndLess,     // after the last level of a hospital
    MiniEndLess, // the endless mini-game
    EmergencyRush
};
