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

    static constexpr int kSteps = 4; // of each round corner
    static constexpr std::size_t kMostCorners =
        4 * (kSteps + 1) + 4; // two cuts add one each, and rounding perhaps another

    // Convex, and without memory of its own: a light runs for as long as its button is seen.
    struct Shape
    {
        std::array<Vec2, kMostCorners> points;
        std::size_t count = 0;

        void Add(Vec2 point) { points.at(count++) = point; }
    };

    void Draw(DrawList& list) override;

private:
    Shape Outline() const;
};
FIELDS(Shine, location, width, softness, brightness, highlight, rotation, inset, corner)
