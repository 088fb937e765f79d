/*
 * Switches a picture or figure off while it is outside the main camera's view, and on again when
 * it returns.
 */
#include "map/ItemPerformance.h"

#include "draw/Camera.h"
#include "draw/View.h"

namespace
{
bool IsSeen(const GameObject& object, float reach)
{
    const auto camera = Camera::Main();
    // Without a camera everything counts as seen.
    if (!camera)
        return true;
    const Vec2 way = object.Position() - camera->Object()->Position();
    return std::abs(way.x) < camera->Size() * View::Aspect() + reach && std::abs(way.y) < camera->Size() + reach;
}
}

void ItemControlPerformance::OnFrame()
{
    if (const bool seen = IsSeen(*Object(), reach); seen != sprRender->Enabled())
        sprRender->Enabled(seen);
}

void ItemSpinePerformance::OnFrame()
{
    const bool seen = IsSeen(*Object(), reach);
    // Play is reached on a change only, otherwise the animation would restart in every frame.
    if (seen == _animation->Enabled())
        return;
    _animation->Enabled(seen);
    if (seen && !animName.empty())
        _animation->Play(animName, {.loop = loop});
}
