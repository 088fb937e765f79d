#pragma once

#include "core/Callbacks.h"
#include "core/Tween.h"
#include "scene/Action.h"

// Something to tap. It gives way under the finger, and calls its listeners when the finger is lifted over it.
class Button final : public Component
{
public:
    std::vector<Action> onClick; // what the template asks for; stays for good
    bool interactable = true;
    float squeeze = 0.94f; // its scale while pressed
    SoundName sound;       // of a tap; listeners may play their own

    bool Interactable() const { return interactable; }
    void Interactable(bool value) { interactable = value; }
    bool Reacts() const; // also asks the groups around it

    void AddListener(std::function<void()> call);
    void AddListener(Handler<> handler);
    void RemoveListener(const Handler<>& handler);
    void RemoveListeners(); // those added by code

    void Click(); // as if it had been tapped

    void OnPress(const PointerEvent&) override;
    void OnPointerUp(const PointerEvent&) override;
    void OnRelease(const PointerEvent&) override { Click(); }
    void OnDisable() override;

    // Set by whoever plays sounds.
    static inline void (*playSound)(const SoundName& sound) = nullptr;

private:
    void ScaleTo(Vec2 scale, float seconds, Ease ease);

    std::vector<Handler<>> handlers;
    std::vector<std::function<void()>> calls;
    Tween tween;
    std::optional<Vec2> scaleAtRest; // while it is pressed or swings back
};
FIELDS(Button, onClick, interactable, squeeze, sound)
