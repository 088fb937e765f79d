#pragma once

#include "draw/Drawable.h"

// A hole in the cover, as its object sees it.
struct SpotHole
{
    Vec2 middle, reach; // reach: half its width and height
};
FIELDS(SpotHole, middle, reach)

// Covers its object's rectangle and leaves round or square holes free.
class Spotlight final : public Drawable
{
public:
    Color color{0, 0, 0, 0.7f};
    bool square = false;
    float corner = 0;            // radius of a square hole's corners
    std::vector<SpotHole> holes; // one or two; one without any reach is closed

    void Draw(DrawList& list) override;
};
FIELDS(Spotlight, color, square, corner, holes)
