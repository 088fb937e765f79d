#pragma once

#include "draw/Drawable.h"

// A band of light across its object's rectangle, soft at both edges.
class Shine final : public Drawable
{
public:
    float location = 0; // 0 just before the rectangle, 1 just past it
    float width = 0.25f, softness = 1, brightness = 1, highlight = 1;
    float rotation = 135;                        // degrees; at 90 the band stands upright
    float inset = 4, corner = 24;                // pixels between the rectangle and the picture's round outline
    static constexpr float kSoftestEdge = 0.01f; // an edge without any softness would show steps

    void Draw(DrawList& list) override;

private:
    std::vector<Vec2> Outline() const;
};
FIELDS(Shine, location, width, softness, brightness, highlight, rotation, inset, corner)
