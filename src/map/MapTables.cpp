/*
 * Loads the hospital table, registers its type under the name Hospital, and checks that a row's
 * numbers lie within their limits.
 */
#include "map/RegisterMap.h"

#include "foundation/NeedWithin.h"
#include "foundation/TableHospitals.h"
#include "foundation/TableTypes.h"

void HospitalItemData::Complete() const
{
    constexpr int kMostLevels = 100'000;
    NeedWithin("UnlockLevel", UnlockLevel, 0, kMostLevels);
    // At least 1, because the share of levels played is a division by it.
    NeedWithin("TotalLevel", TotalLevel, 1, kMostLevels);
    NeedWithin("SpeedDoctor", SpeedDoctor, 0.1, 1000);
    NeedWithin("SpeedDoctorNPC", SpeedDoctorNPC, 1, 1000); // its fraction isn't used
}

TableHospitals::Maps TableHospitals::LoadLocalCfg()
{
    return TableFiles::Load<Maps>(TABLE_NAME);
}

void RegisterMapTables()
{
    TableTypes::Add<TableHospitals::Maps>("Hospital");
}
