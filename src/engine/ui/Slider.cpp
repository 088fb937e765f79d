/*
 * Turns where a finger presses or drags along the filling's parent into a value, tells the
 * listeners if that changed the value, and keeps the knob at the end of the filling.
 */
#include "ui/Slider.h"

#include "core/Lifecycle.h"
#include "core/PointerEvent.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"

void Slider::Refresh()
{
    ProgressBar::Refresh();
    if (!knob)
        return;
    knob->Anchor({value, 0.5f});
    knob->Offset({0, knob->Offset().y});
}

void Slider::Follow(const PointerEvent& event)
{
    const auto track = filling ? filling->Parent() : Object();
    if (!CanvasGroup::LetsReact(*Object()) || !track || track->Size().x <= 0)
        return;
    // A canvas in the scene lies in world space, others in canvas space.
    const Vec2 point = track->ToLocal(Canvas::InScene(*Object()) ? event.world : event.canvas);
    const float before = value;
    Value((point.x - track->LocalRect().min.x) / track->Size().x);
    if (value == before)
        return;
    // A copy, because a listener may add or remove listeners during the loop.
    const auto called = listeners;
    for (const auto& listener : called)
        Lifecycle::Guard(*this, [&] { listener(value); });
}

void Slider::AddListener(std::function<void(float)> changed)
{
    listeners.push_back(std::move(changed));
}
