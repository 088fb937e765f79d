#include "seasonal/RegisterSeasonal.h"

void RegisterSeasonal()
{
    RegisterSeasonalTables();
    RegisterSeason();
    RegisterHappiness();
    RegisterFashionWeek();
}
