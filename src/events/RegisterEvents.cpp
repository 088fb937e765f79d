#include "events/RegisterEvents.h"

#include "data/NewDay.h"
#include "events/EventEndLessController.h"
void RegisterEvents()
{
    RegisterEventsTables();
    NewDay::Add(EventEndLessController::ResetData);
}
