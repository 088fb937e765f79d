#pragma once

// What ends a level: GameSetting::Mode.
struct LevelMode
{
    enum : int
    {
        Patients = 0, // all have been there
        Time = 1,
        Target = 5,
        Endless = 6,
        Rush = 7
    };
};

// What is counted against its goal: GameSetting::Type.
struct GoalType
{
    enum : int
    {
        Coins = 1,
        Orders = 2,
        Smiles = 3
    };
};
