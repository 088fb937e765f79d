#pragma once

#include "core/Component.h"

enum class TapShape
{
    Box,
    Circle,
    Polygon
};
ENUM_NAMES(TapShape, Box, Circle, Polygon)

// Where an object of the scene can be touched; its components then hear of it like those of a widget.
// Where areas overlap, the one whose object is drawn last counts.
class TapArea final : public Component
{
public:
    TapShape shape = TapShape::Box;
    Vec2 offset; // of the middle from the object's place
    Vec2 size{1, 1};
    float radius = 0.5f;
    std::vector<Vec2> points; // the corners of a polygon
    int priority = 0;         // a higher one comes before all others, whatever is drawn last

    void OnEnable() override { all.push_back(this); }
    void OnDisable() override { std::erase(all, this); }

    bool Holds(Vec2 world) const;
    static const std::vector<TapArea*>& All() { return all; }

private:
    bool IsInPolygon(Vec2 point) const;

    static inline std::vector<TapArea*> all;
};
FIELDS(TapArea, shape, offset, size, radius, points, priority)
