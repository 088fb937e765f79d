#include "map/RegisterMap.h"

#include "foundation/TableTypes.h"
#include "map/TableHospitals.h"

TableHospitals::Maps TableHospitals::LoadLocalCfg()
{
    return TableFiles::Load<Maps>(TABLE_NAME);
}

void RegisterMapTables()
{
    TableTypes::Add<TableHospitals::Maps>("Hospital");
}
