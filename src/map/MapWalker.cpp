/*
 * Leads a figure along a list of points, where each point has a manner, an animation and a
 * duration. OnFrame moves it, fades it near a door and hands the point to Stay or Walk; these call
 * GoOn when it is done. After the last point the figure is destroyed, put back at its start or
 * sent round again.
 */
#include "map/MapWalker.h"

#include "core/Clocks.h"
#include "core/GameObject.h"
#include "core/Random.h"
#include "map/MapMove.h"

void MapWalker::OnEnable()
{
    if (isRandomSkin)
        _animation->Skin("Skin" + std::to_string(Random::Int(1, 5)));
    Later("start", timeDelay, [this] { isMoving = true; });
    // Must be set before Fade, which measures the distance from it.
    begin = Object()->LocalPosition();
    if (!lstPosMove.empty())
        Fade();
}

// Who comes out of the hospital or goes in neither appears nor vanishes before its closed door.
void MapWalker::Fade()
{
    constexpr float kDoorstep = 0.25f; // units
    // A path that closes on itself has no door at its ends, so its walker isn't faded.
    const bool goesRound = !isDestroy && (!ReturnsToStart() || posStart == lstPosMove.back());
    if (goesRound)
        return;
    const Vec2 at = Object()->LocalPosition();
    const float way = std::min((at - begin).Length(), (at - lstPosMove.back()).Length());
    // At 0.1 units from the nearer end the figure has an alpha of 0.4; from 0.25 on it is opaque.
    _animation->tint.a = std::min(way / kDoorstep, 1.0f);
}

void MapWalker::OnFrame()
{
    // The shortest list sets the limit, so lists of unequal length aren't read past their end.
    if (!isMoving || index >= std::min({lstPosMove.size(), Points(), DurationAnim.size()}))
        return;
    const bool there = MoveOnMap(*Object(), lstPosMove[index], _speedCus);
    Fade();
    const Point point = At(index);
    if (point.manner == Manner::Stands)
        Stay(point.animation, there);
    else if (point.manner == Manner::Walks)
        Walk(point.animation, there);
}

void MapWalker::Stay(const std::string& animation, bool there)
{
    if (there && !isAnim)
    {
        Begin(animation);
        // With 5 depths, the points 0 to 2 take those of 1 to 3, and the last two leave the depth
        // as it is.
        if (ToadoZ.size() == Points() && index + 2 < ToadoZ.size())
            Object()->Depth(ToadoZ[index + 1]); // of the point that comes next
    }
    if (isAnim && TimeIsUp())
        GoOn();
}

void MapWalker::Walk(const std::string& animation, bool there)
{
    if (!isAnim)
    {
        Begin(animation);
        if (ToadoZ.size() == Points())
            Object()->Depth(ToadoZ[index]);
    }
    // A walk by time ends with its duration, even if the figure hasn't arrived.
    if (WalksByTime() ? TimeIsUp() : there)
        GoOn();
}

bool MapWalker::TimeIsUp()
{
    // Asking also moves the clock on, so this may be called only once a frame.
    time += Clocks::FrameTime();
    return time > DurationAnim[index];
}

void MapWalker::Begin(const std::string& animation)
{
    _animation->Play(animation, {.loop = true});
    isAnim = true;
    time = 0;
}

void MapWalker::GoOn()
{
    isAnim = false;
    time = 0;
    if (++index < lstPosMove.size())
        return;
    index = 0;
    if (isDestroy)
        Object()->Destroy();
    else if (ReturnsToStart())
        Object()->LocalPosition(begin = posStart);
}
