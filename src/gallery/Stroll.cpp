/*
 * Walks a figure from stop to stop in a ring. Each frame it either rests or takes a step towards
 * the next stop; Arrive puts it there and starts the rest or the next walk. SetOut picks the walk
 * that fits the direction, and must come after next has moved on.
 */
#include "gallery/Stroll.h"

#include "core/Clocks.h"
#include "core/GameObject.h"
#include "figure/Figure.h"

namespace
{
constexpr float kStepsPerSpeed = 1.3f; // how fast the legs go for each unit per second

const char* Walk(Vec2 way)
{
    if (way.y > 0)
        return way.x < 0 ? "WalkOut" : "WalkUp";
    return way.x < 0 ? "WalkLeft" : "WalkRight";
}
}

void Stroll::OnFirstFrame()
{
    figure = Get<Figure>();
    SetOut();
}

void Stroll::SetOut()
{
    // There must be at least one stop, or at() throws.
    const std::string walk = Walk(stops.at(next).at - Object()->LocalPosition());
    figure->order = stops.at(next).order;
    // A walk that already runs goes on without a jump back to its beginning.
    if (figure->Current() != walk)
        figure->Play(walk, {.speed = speed * kStepsPerSpeed});
}

void Stroll::OnFrame()
{
    Object()->Depth(Object()->LocalPosition().y); // among those of the same order, who is nearer covers the others
    if (rest > 0)
    {
        rest -= Clocks::FrameTime();
        if (rest <= 0)
            SetOut();
        return;
    }
    const Vec2 way = stops.at(next).at - Object()->LocalPosition();
    const float step = speed * Clocks::FrameTime();
    // The last step is cut to the stop itself, so the figure can't overshoot. This also keeps a
    // way of length 0 out of the division below.
    if (way.Length() <= step)
        Arrive();
    else
        Object()->LocalPosition(Object()->LocalPosition() + way * (step / way.Length()));
}

void Stroll::Arrive()
{
    const StrollStop& stop = stops.at(next);
    Object()->LocalPosition(stop.at);
    // After the last stop the round begins again at the first.
    next = (next + 1) % stops.size();
    rest = stop.seconds;
    if (rest > 0)
        figure->Play(stop.play);
    else
        SetOut();
}
