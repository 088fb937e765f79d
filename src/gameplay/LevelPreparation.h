#pragma once

// Reads everything that a level needs before its scene opens, and says which kind of run it is.
class LevelPreparation
{
public:
    static int HospitalOf(int level); // levels are counted on through all hospitals
    static void Normal(int level);    // of the current hospital
    static void EndLess(int hospital);
    static void Next(); // one of these two: what the player has reached
    static void MiniEndLess();
    static void EmergencyRush();

    static void ClearBoosters(); // and what adverts have helped with
    // Empties the lists in which the devices of a level enter their orders.
    static void LoadGroup();

private:
    static void Load(int level);
};
