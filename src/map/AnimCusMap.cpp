/*
 * Picks a speed for a visitor and translates the points of his way into a manner and an animation
 * name, which MapWalker asks for through At.
 */
#include "map/AnimCusMap.h"

#include "core/Random.h"

const std::string& AnimCusMap::GetNameAnim(AnimationCusMap kind) const
{
    // The order must follow the enum from Angry on: WalkLeft is 10 there and sits at index 9 here.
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
    if (ranDomSpeed)
        _speedCus = Random::Float(0.4f, 0.8f);
    MapWalker::OnEnable();
}

MapWalker::Point AnimCusMap::At(std::size_t point) const
{
    const AnimationCusMap kind = ListAnimCus[point];
    const std::string& name = GetNameAnim(kind);
    // Kinds before WalkLeft stand, later ones walk; an empty name means neither.
    return {name.empty() ? Manner::None : kind < AnimationCusMap::WalkLeft ? Manner::Stands : Manner::Walks, name};
}
