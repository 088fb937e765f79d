/*
 * Keeps the state of a toggle, its group and its look together. On and Show both store the state,
 * switch off the others of the group in the same manner, and then redraw; On goes on to run the
 * actions and listeners, so the others report "off" before this one reports "on".
 */
#include "ui/Toggle.h"

#include "core/Lifecycle.h"
#include "core/World.h"
#include "ui/CanvasGroup.h"

void Toggle::OnEnable()
{
    Refresh(true);
}

void Toggle::OnRelease(const PointerEvent&)
{
    // In a group that needs one on, a tap on that one does nothing; another has to be tapped
    // instead.
    if (!interactable || !CanvasGroup::LetsReact(*Object()) || (on && group && !group->noneAllowed))
        return;
    On(!on);
}

void Toggle::On(bool value)
{
    if (on == value)
        return;
    on = value;
    SwitchOffOthers(&Toggle::On);
    Refresh(!Running());
    // Copies, because an action or listener may change either list while it runs.
    const auto actions = onChange;
    const auto called = listeners;
    for (const auto& action : actions)
        Lifecycle::Guard(*this, [&] { action(); });
    for (const auto& listener : called)
        Lifecycle::Guard(*this, [&] { listener(value); });
}

void Toggle::Show(bool value)
{
    on = value;
    SwitchOffOthers(&Toggle::Show);
    Refresh(!Running());
}

// Of its group, if it is on.
void Toggle::SwitchOffOthers(void (Toggle::*switchTo)(bool))
{
    // Also ends the round: the others come here with `on` already false.
    if (!on || !group)
        return;
    for (const auto& other : World::FindAll<Toggle>())
        if (other->group == group && &*other != this && other->on)
            ((*other).*switchTo)(false);
}

void Toggle::AddListener(std::function<void(bool)> changed)
{
    listeners.push_back(std::move(changed));
}

void Toggle::Refresh(bool atOnce)
{
    for (const auto& object : shownOn)
        object->Active(on);
    for (const auto& object : shownOff)
        object->Active(!on);
    if (!knob)
        return;
    const Vec2 place{on ? knobWay : -knobWay, knob->Offset().y};
    // An older slide would go on pulling the knob to its former place.
    slide.Kill();
    if (atOnce)
        knob->Offset(place);
    else
        slide = SlideToOffset(knob, place, 0.14f).Curve(Ease::OutQuad).OnRealTime();
}
