/*
 * Each answer compares the hospital id that GameSetting gives at the time of the call, so it
 * changes with the hospital; for id 1 every answer is false.
 */
#include "foundation/Hospitals.h"

#include "foundation/GameSetting.h"

bool Hospitals::HasEmergencies()
{
    return GameSetting::IDHospital() == 2;
}

bool Hospitals::HasCheckupRobots()
{
    return GameSetting::IDHospital() == 6;
}

bool Hospitals::HasLargeScanner()
{
    return GameSetting::IDHospital() >= 3 && GameSetting::IDHospital() <= 5;
}

bool Hospitals::HasPlainSyringes()
{
    return GameSetting::IDHospital() == 6;
}

bool Hospitals::HasLoudDoors()
{
    return GameSetting::IDHospital() == 6;
}

bool Hospitals::HasVitamins()
{
    return GameSetting::IDHospital() == 6;
}
