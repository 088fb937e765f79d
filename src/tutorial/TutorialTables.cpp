#include "tutorial/RegisterTutorial.h"

#include "foundation/TableTypes.h"
#include "tutorial/DataTutorial.h"

void RegisterTutorialTables()
{
    TableTypes::Add<std::vector<DataTutorialMap>>("Tutorials(Map|\\d)");
}
