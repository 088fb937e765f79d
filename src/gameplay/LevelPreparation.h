#pragma once

// Reads everything that a level needs before its scene opens, and says which kind of run it is.
class LevelPreparation
{
public:
    static void Normal(int level); // of the current hospital
    static void ClearBoosters();

    // For developers: straight into a level, as somebody plays it who has come that far.
    static bool PlayAtOnce(int level);
};
