#pragma once

// How a player comes into a team, wherever its button stands.
struct TeamJoining
{
    static bool IsPossible(); // he is in none, and far enough
    static void Ask(int team);
};
