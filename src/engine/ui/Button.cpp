/*
 * Turns presses into a squeeze and releases into calls to listeners. A click first asks Reacts,
 * then reports the tap to Decision, and only then plays the sound and runs the template's actions,
 * the handlers and the plain calls, in that order. The squeeze is separate from this: it runs from
 * press to pointer up through one tween and the remembered scale.
 */
#include "ui/Button.h"

#include "core/Lifecycle.h"
#include "ui/CanvasGroup.h"
#include "ui/Decision.h"

bool Button::Reacts() const
{
    if (!interactable || !Running() || !CanvasGroup::LetsReact(*Object()))
        return false;
    const auto decision = Get<Decision>();
    return !decision || decision->CanBeMade();
}

void Button::AddListener(std::function<void()> call)
{
    calls.push_back(std::move(call));
}

void Button::AddListener(Handler<> handler)
{
    handlers.push_back(std::move(handler));
}

void Button::RemoveListener(const Handler<>& handler)
{
    std::erase(handlers, handler);
}

void Button::RemoveListeners()
{
    handlers.clear();
    calls.clear();
}

void Button::Click()
{
    // Asked before the tap is counted: CountTap stores this tap as the last one, and a Decision
    // asked afterwards would hold it against itself.
    const bool reacts = Reacts();
    Decision::CountTap(Object(), reacts);
    if (!reacts)
        return;
    if (playSound && sound)
        playSound(sound);
    // A listener may add or remove others, or end the button: all that were there hear of this tap.
    const auto actions = onClick;
    const auto heard = handlers;
    const auto called = calls;
    const auto guard = [this](const auto& call) { Lifecycle::Guard(*this, [&] { call(); }); };
    std::for_each(actions.begin(), actions.end(), guard);
    std::for_each(heard.begin(), heard.end(), guard);
    std::for_each(called.begin(), called.end(), guard);
}

void Button::ScaleTo(Vec2 scale, float seconds, Ease ease)
{
    tween.Kill();
    tween = ::ScaleTo(Object(), scale, seconds).Curve(ease).OnRealTime();
}

void Button::OnPress(const PointerEvent&)
{
    if (squeeze == 1 || !Reacts())
        return;
    // A new press during the swing back keeps the old value; the scale of that moment would
    // otherwise become the one at rest.
    if (!scaleAtRest)
        scaleAtRest = Object()->Scale();
    ScaleTo(*scaleAtRest * squeeze, 0.06f, Ease::OutQuad);
}

void Button::OnPointerUp(const PointerEvent&)
{
    if (!scaleAtRest)
        return;
    ScaleTo(*scaleAtRest, 0.22f, Ease::OutBack);
    tween.OnEnd([this] { scaleAtRest.reset(); });
}

void Button::OnDisable()
{
    // The tween is stopped first, so that it can't move the scale again after it has been put
    // back.
    tween.Kill();
    if (scaleAtRest)
        Object()->Scale(*std::exchange(scaleAtRest, {}));
}
