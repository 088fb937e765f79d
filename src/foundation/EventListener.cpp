/*
 * Runs the template's actions in their listed order when the chosen event comes, whatever it
 * carries, as long as the component is enabled.
 */
#include "foundation/EventListener.h"

void EventListener::OnEnable()
{
    if (eventName != EventName::NONE)
        EventDispatcher::Instance.AddListener(eventName, {this, &EventListener::OnEvent});
}

void EventListener::OnDisable()
{
    EventDispatcher::Instance.RemoveListener(eventName, {this, &EventListener::OnEvent});
}

void EventListener::OnEvent(EventName, const EventData&)
{
    for (const Action& action : handler)
        action();
}
