#pragma once

#include "ui/ProgressBar.h"

// A progress bar that the player sets, by a touch or by pulling its knob.
class Slider final : public ProgressBar
{
public:
    Ref<GameObject> knob; // rides on the end of the filling

    void AddListener(std::function<void(float value)> changed);
    void RemoveListeners() { listeners.clear(); }

    void OnPress(const PointerEvent& event) override { Follow(event); }
    void OnDrag(const PointerEvent& event) override { Follow(event); }

protected:
    void Refresh() override;

private:
    void Follow(const PointerEvent& event);

    std::vector<std::function<void(float)>> listeners;
};
FIELDS(Slider, knob)
