/*
 * Ties TutorialsMap and names such as Tutorials3 to rows of DataTutorialMap.
 */
#include "tutorial/RegisterTutorial.h"

#include "foundation/DataTutorial.h"
#include "foundation/TableTypes.h"

void RegisterTutorialTables()
{
    TableTypes::Add<std::vector<DataTutorialMap>>("Tutorials(Map|\\d)");
}
