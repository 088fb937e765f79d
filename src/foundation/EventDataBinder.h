#pragma once

#include "core/Component.h"
#include "foundation/EventDispatcher.h"

// Puts what an event carries into a field of a component, so that a template can show it without code:
// <EventDataBinder eventName="AnimSSP" component="#rank" field="text" formatter="Rank {0}"/>
class EventDataBinder final : public Component
{
public:
    EventName eventName = EventName::NONE;
    Ref<Component> component;
    std::string field;
    std::string formatter = "{0}"; // the text that is stored, with the value in it

    void OnEnable() override;
    void OnDisable() override;

private:
    void OnEvent(EventName, const EventData& data);
};
FIELDS(EventDataBinder, eventName, component, field, formatter)
