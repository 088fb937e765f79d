#pragma once

#include "draw/Drawable.h"

#include <deque>

// Leaves a stroke behind its object that fades out.
class Trail final : public Drawable
{
public:
    float seconds = 0.4f; // until a place is forgotten
    float width = 0.3f, endWidth = 0;
    Color color, endColor{1, 1, 1, 0};

    void OnEnable() override { places.clear(); }
    void OnAnimate() override;
    void Draw(DrawList& list) override;
    void Clear() { places.clear(); }

private:
    struct Spot
    {
        Vec2 at;
        double since;
    };
    std::deque<Spot> places; // the newest first
};
FIELDS(Trail, seconds, width, endWidth, color, endColor)
