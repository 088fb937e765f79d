#include "tutorial/TargetArea.h"

#include "draw/View.h"
#include "ui/Canvas.h"
#include "ui/TapArea.h"

namespace
{
constexpr float kSmallest = 0.3f; // units from the middle, for things that have no size of their own

// Where it can be touched, or what it covers.
Rect RectOf(const GameObject& object)
{
    const auto area = object.Get<TapArea>();
    if (!area)
        return object.LocalRect();
    const Vec2 size = area->shape == TapShape::Box ? area->size : Vec2{area->radius, area->radius} * 2;
    return {area->offset - size / 2, size};
}
}

std::optional<TargetArea> TargetArea::Of(const GameObject& object)
{
    if (!object.ActiveInTree())
        return {};
    const Rect rect = RectOf(object);
    const auto canvas = object.GetAbove<Canvas>();
    const bool onScreen = canvas && !canvas->InScene();
    const auto toCanvas = [&](Vec2 local)
    {
        const Vec2 point = object.ToWorld(local);
        return onScreen ? point : View::WorldToCanvas(point);
    };
    const Vec2 low = toCanvas(rect.min), high = toCanvas(rect.Max());
    const Vec2 reach{std::abs(high.x - low.x) / 2, std::abs(high.y - low.y) / 2};
    return TargetArea{(low + high) / 2, {std::max(reach.x, kSmallest), std::max(reach.y, kSmallest)}};
}
