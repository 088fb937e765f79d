#pragma once

#include "foundation/EventDispatcher.h"
#include "scene/Action.h"

// Lets a template answer an event without code: <EventListener eventName="ShowNavi" handler="#panel.Open"/>
class EventListener final : public Component
{
public:
    EventName eventName = EventName::NONE;
    std::vector<Action> handler;

    void OnEnable() override;
    void OnDisable() override;

private:
    void OnEvent(EventName, const EventData&);
};
FIELDS(EventListener, eventName, handler)
