#include "seasonal/RegisterSeasonal.h"

#include "seasonal/RegisterSeason.h"

void RegisterSeasonal()
{
    RegisterSeasonalTables();
    RegisterSeason();
    RegisterHappiness();
    RegisterFashionWeek();
}
