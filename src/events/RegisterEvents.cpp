#include "events/RegisterEvents.h"

void RegisterEvents()
{
    RegisterEventsTables();
}
