#pragma once

#include "foundation/CallList.h"

struct HospitalItemData;

// What can be done with a hospital.
enum class HospitalState
{
    ComingSoon,
    NeedsPack, // which must be fetched first; also while it is locked but the next one
    Locked,
    Running,
    Finished // endless levels only
};

// The way from hospital to hospital.
class HospitalWay
{
public:
    // What the tables say of a hospital on this world map; nullptr where there is none.
    static const HospitalItemData* FindRow(int hospital);

    static HospitalState StateOf(const HospitalItemData& hospital);
    static int PlayedLevels(const HospitalItemData& hospital);

    // Opens its map. False where its pack isn't there.
    static bool Go(const HospitalItemData& hospital);

    // From a level to the map: after an endless run to that of the hospital where it was chosen.
    static void GoHome();
    // From a run that was chosen but not begun. False where the player is at home already.
    static bool CancelRun();

    // What features do when the player comes to a new hospital.
    static void WhenOpened(void (*call)()) { opened.Add(call); }
    static void TellOpened() { opened.Tell(); }

private:
    static inline CallList<> opened;
};
