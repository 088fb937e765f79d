#pragma once

// What sets the hospitals apart, where more than a table says it.
class Hospitals
{
public:
    static constexpr int kLast = 6; // that is built; the tables may announce more

    // The one that is open:
    static bool HasEmergencies();   // an ambulance brings patients
    static bool HasCheckupRobots(); // in place of the counter
    static bool HasLargeScanner();  // in place of the ECG
    static bool HasPlainSyringes(); // which need no third part
    static bool HasLoudDoors();     // elsewhere the doctors come through a curtain or a quiet one
    static bool HasVitamins();      // in place of water, and paid like a medicine
};
