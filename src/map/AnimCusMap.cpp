#include "map/AnimCusMap.h"

#include "core/Clocks.h"
#include "core/GameObject.h"
#include "core/Random.h"

const std::string& AnimCusMap::GetNameAnim(AnimationCusMap kind) const
{
    static constexpr std::string AnimCusMap::*kNames[] = {
        &AnimCusMap::Angry,     &AnimCusMap::Happy,   &AnimCusMap::Lay,   &AnimCusMap::Order1,  &AnimCusMap::Order2,
        &AnimCusMap::Order3,    &AnimCusMap::Order4,  &AnimCusMap::Sit,   &AnimCusMap::Waiting, &AnimCusMap::WalkLeft,
        &AnimCusMap::WalkRight, &AnimCusMap::WalkOut, &AnimCusMap::WalkUp};
    static const std::string none;
    const bool named = kind != AnimationCusMap::None && kind != AnimationCusMap::Idle;
    return named ? this->*kNames[static_cast<std::size_t>(kind) - 1] : none;
}

void AnimCusMap::OnEnable()
{
    if (isRandomSkin)
        _animation->Skin("Skin" + std::to_string(Random::Int(1, 5)));
    if (ranDomSpeed)
        _speedCus = Random::Float(0.4f, 0.8f);
    Later("start", timeDelay, [this] { isMoving = true; });
}

void AnimCusMap::OnFrame()
{
    if (!isMoving || index >= std::min({lstPosMove.size(), ListAnimCus.size(), DurationAnim.size()}))
        return;
    const bool there = MoveToPoint();
    const AnimationCusMap kind = ListAnimCus[index];
    if (GetNameAnim(kind).empty())
        return;
    if (kind < AnimationCusMap::WalkLeft)
        Stay(kind, there);
    else
        Walk(kind, there);
}

bool AnimCusMap::MoveToPoint()
{
    const Vec2 at = Object()->LocalPosition(), way = lstPosMove[index] - at;
    const float left = way.Length(), step = _speedCus * Clocks::FrameTime();
    const bool there = left <= step;
    Object()->LocalPosition(there ? lstPosMove[index] : at + way * (step / left));
    return there;
}

void AnimCusMap::Stay(AnimationCusMap kind, bool there)
{
    if (there && !isAnim)
    {
        Begin(kind);
        if (ToadoZ.size() == ListAnimCus.size() && index + 2 < ToadoZ.size())
            Object()->Depth(ToadoZ[index + 1]); // of the point that comes next
    }
    if (!isAnim)
        return;
    time += Clocks::FrameTime();
    if (time > DurationAnim[index])
        GoOn();
}

void AnimCusMap::Walk(AnimationCusMap kind, bool there)
{
    if (!isAnim)
    {
        Begin(kind);
        if (ToadoZ.size() == ListAnimCus.size())
            Object()->Depth(ToadoZ[index]);
    }
    if (there)
        GoOn();
}

void AnimCusMap::Begin(AnimationCusMap kind)
{
    _animation->Play(GetNameAnim(kind), {.loop = true});
    isAnim = true;
    time = 0;
}

void AnimCusMap::GoOn()
{
    isAnim = false;
    time = 0;
    if (++index < lstPosMove.size())
        return;
    index = 0;
    if (isDestroy)
        Object()->Destroy();
    else
        Object()->LocalPosition(posStart);
}
