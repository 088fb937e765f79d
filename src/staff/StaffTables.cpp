/*
 * Ties table names such as NurseRoutes_3 to the type of the nurse's routes.
 */
#include "staff/RegisterStaff.h"

#include "foundation/TableTypes.h"
#include "staff/NursePointHos.h"

void RegisterStaffTables()
{
    TableTypes::Add<NursePointHos::Routes>("NurseRoutes_\\d");
}
