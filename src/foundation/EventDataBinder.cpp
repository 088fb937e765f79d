/*
 * Listens to one event while enabled and writes its value, set into the formatter, to a field of
 * another component. The value becomes text first; FieldText then reads that text as the field's
 * own type, while a label's text goes through its setter.
 */
#include "foundation/EventDataBinder.h"

#include "core/Log.h"
#include "scene/FieldText.h"
#include "text/Numbers.h"
#include "ui/Label.h"

namespace
{
std::string TextOf(const EventData& data)
{
    if (const int* const number = std::get_if<int>(&data))
        return std::to_string(*number);
    if (const float* const number = std::get_if<float>(&data))
        return Numbers::Text(*number);
    const std::string* const text = std::get_if<std::string>(&data);
    // An event that carries nothing, an object or a pair gives an empty text.
    return text ? *text : std::string();
}
}

void EventDataBinder::OnEnable()
{
    if (eventName == EventName::NONE || !component || field.empty())
        return Log::Warning(Path() + ": Either event type, component or target field is not valid");
    // A binder that fails these checks never starts to listen, and OnEvent relies on that when it
    // uses the field it finds without a test.
    if (!component->Type().fields().Find(field))
        return Log::Warning(Path() + ": Cannot find member: " + field);
    EventDispatcher::Instance.AddListener(eventName, {this, &EventDataBinder::OnEvent});
}

void EventDataBinder::OnDisable()
{
    EventDispatcher::Instance.RemoveListener(eventName, {this, &EventDataBinder::OnEvent});
}

void EventDataBinder::OnEvent(EventName, const EventData& data)
{
    if (!component)
        return;
    // With "Rank {0}" and the number 7 this makes "Rank 7". Only the first {0} is replaced, and a
    // formatter without one is stored as it stands.
    std::string text = formatter;
    if (const auto place = text.find("{0}"); place != text.npos)
        text.replace(place, 3, TextOf(data));

    const Field& target = *component->Type().fields().Find(field);
    const auto label = component.As<Label>();
    if (label && field == "text")
        label->Text(text); // which also sets the letters anew
    else
        FieldText::Read(target.In(static_cast<void*>(&*component)), target.type(), text, {});
}
