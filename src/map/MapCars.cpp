#include "map/MapCars.h"

#include "core/Clocks.h"
#include "hospital/SelectOptionController.h" // upwards: cars make room for who decorates
#include "map/MapMove.h"

namespace
{
// The clip for the way there; empty, so that nothing changes, for one that is level or upright.
const char* ClipFor(Vec2 from, Vec2 to)
{
    if (from.x == to.x || from.y == to.y)
        return "";
    if (from.x > to.x)
        return from.y < to.y ? "xecuuthuong" : "xecuuthuong2";
    return from.y > to.y ? "xecuuthuong4" : "xecuuthuong3";
}
}

void AnimCarMap::MakeWay()
{
    constexpr float kSeconds = 0.3f;
    const float step = Clocks::FrameTime() / kSeconds;
    if (picture)
        picture->tint.a = std::clamp(picture->tint.a + (SelectOptionController::IsOpen() ? -step : step), 0.0f, 1.0f);
}

void AnimCarMap::OnFrame()
{
    MakeWay();
    if (index >= std::min(lstPosMove.size(), DurationAnim.size()))
        return;
    const bool there = MoveOnMap(*Object(), lstPosMove[index], _speedCus);
    if (there && !isAnim)
    {
        isAnim = true;
        time = 0;
        if (ToadoZ.size() == DurationAnim.size())
            Object()->Depth(ToadoZ[index]);
    }
    if (!isAnim)
        return;
    time += Clocks::FrameTime();
    if (time > DurationAnim[index])
        GoOn();
}

void AnimCarMap::GoOn()
{
    isAnim = false;
    if (++index == lstPosMove.size())
    {
        index = 0;
        Object()->LocalPosition(PosStart);
    }
    const std::string clip = ClipFor(Object()->LocalPosition(), lstPosMove[index]);
    if (_AniLight && !clip.empty())
        _AniLight->Play(clip);
}

void CarMoveInMap::OnEnable()
{
    if (_AniLight && !current_anim.empty())
        _AniLight->Play(current_anim);
}

void CarMoveInMap::OnFrame()
{
    waited += Clocks::FrameTime();
    if (waited < timeDelay || index >= lstPosMove.size() || !MoveOnMap(*Object(), lstPosMove[index], _speedCus))
        return;
    if (index < ToadoZ.size())
        Object()->Depth(ToadoZ[index]);
    if (++index == lstPosMove.size())
    {
        index = 0;
        Object()->LocalPosition(PosStart);
    }
    if (_render && index < lstRpr.size())
        _render->sprite = lstRpr[index];
    const std::string clip = ClipFor(Object()->LocalPosition(), lstPosMove[index]);
    if (!_AniLight || clip.empty())
        return;
    current_anim = clip;
    _AniLight->Play(clip);
}
