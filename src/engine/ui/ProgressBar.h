#pragma once

#include "core/Tween.h"

// Shows a part of a whole: its filling grows from the left end of the object that holds it.
class ProgressBar : public Component
{
public:
    float value = 0;         // 0 to 1
    Ref<GameObject> filling; // as long as its parent when full
    float shortest = 0;      // of the filling, so that its round ends stay whole; at 0 there is none

    float Value() const { return value; }
    void Value(float part);
    Tween ValueTo(float part, float seconds);

    void OnEnable() override { Refresh(); }

protected:
    virtual void Refresh();
};
FIELDS(ProgressBar, value, filling, shortest)
