#pragma once

#include "core/Callbacks.h"
#include "core/Tween.h"
#include "scene/Action.h"

// Joins toggles of which one is on at a time, such as tabs.
class ToggleGroup final : public Component
{
public:
    bool noneAllowed = false; // a tap on the one that is on switches it off
};
FIELDS(ToggleGroup, noneAllowed)

// Something that is on or off, and changes with a tap.
class Toggle final : public Component
{
public:
    bool on = false;
    bool interactable = true;
    Ref<ToggleGroup> group;
    std::vector<Ref<GameObject>> shownOn, shownOff; // seen in one state only
    Ref<GameObject> knob;                           // slides between its two places
    float knobWay = 0;                              // from the middle to either side
    std::vector<Action> onChange;                   // after a tap

    bool On() const { return on; }
    void On(bool value);   // tells the listeners
    void Show(bool value); // tells nobody

    void AddListener(std::function<void(bool on)> changed);
    void RemoveListeners() { listeners.clear(); }

    void OnEnable() override;
    void OnRelease(const PointerEvent&) override;

private:
    void SwitchOffOthers(void (Toggle::*switchTo)(bool));
    void Refresh(bool atOnce);

    std::vector<std::function<void(bool)>> listeners;
    Tween slide;
};
FIELDS(Toggle, on, interactable, group, shownOn, shownOff, knob, knobWay, onChange)
