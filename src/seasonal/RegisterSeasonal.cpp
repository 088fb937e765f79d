#include "seasonal/RegisterSeasonal.h"

void RegisterSeasonal()
{
    RegisterSeasonalTables();
}
