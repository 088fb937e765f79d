/*
 * Multiplies its alpha into the draw state, so that nested groups fade together, and searches
 * upwards for groups that block buttons.
 */
#include "ui/CanvasGroup.h"

void CanvasGroup::Change(DrawState& state, DrawList&)
{
    state.alpha *= alpha;
}

Tween CanvasGroup::FadeTo(float value, float seconds)
{
    // The starting alpha is read when this is called, not when FadeTo is.
    const auto begin = [this, value]
    { return [this, from = alpha, value](float way) { alpha = Mix(from, value, way); }; };
    return StartTween(Ref<Entity>(this), seconds, begin);
}

bool CanvasGroup::LetsReact(const GameObject& object)
{
    for (auto group = object.GetAbove<CanvasGroup>(); group;)
    {
        // A group that is off blocks nothing, but those above it are still asked.
        if (group->Running() && !group->interactable)
            return false;
        const auto parent = group->Object()->Parent();
        group = parent ? parent->GetAbove<CanvasGroup>() : Ref<CanvasGroup>();
    }
    return true;
}
