/*
 * Sets the picture and the points text by what the race counts; an unknown kind leaves both as
 * they were.
 */
#include "events/EventRacingInfoController.h"

#include "events/EventRacingManager.h"

void EventRacingInfoController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    const int kind = EventRacingManager::IDEvent();
    if (kind < 1 || kind > static_cast<int>(sprItem2.size()))
        return;
    imgItem2->Sprite(sprItem2[static_cast<std::size_t>(kind - 1)]);
    txtPoints->Term("EventRacing/Points" + std::to_string(kind));
}
