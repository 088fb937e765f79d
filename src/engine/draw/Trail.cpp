/*
 * Notes where the object has been, with the time, and draws a strip through these places that goes
 * over to the end width and colour with age. While the object rests nothing is added, so the trail
 * runs out.
 */
#include "draw/Trail.h"

#include "core/Clocks.h"
#include "core/GameObject.h"
#include "draw/Strip.h"

void Trail::OnAnimate()
{
    const double now = Clocks::Game();
    const Vec2 at = Object()->Position();
    while (!places.empty() && now - places.back().since > seconds)
        places.pop_back();
    if (places.empty() || places.front().at != at)
        places.push_front({at, now});
}

void Trail::Draw(DrawList& list)
{
    if (places.size() < 2 || seconds <= 0)
        return;
    const Affine& at = Object()->World();
    const float scale = std::hypot(at.a, at.b);
    std::vector<StripPoint> strip;
    strip.reserve(places.size());
    for (const Spot& spot : places)
    {
        // With 0.4 seconds, a place 0.1 old is a quarter of the way to the end.
        const float way = std::min(static_cast<float>(Clocks::Game() - spot.since) / seconds, 1.0f);
        strip.push_back({spot.at, Mix(width, endWidth, way) * scale, Mix(color, endColor, way)});
    }
    DrawStrip(list, strip);
}
