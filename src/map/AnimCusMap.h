#pragma once

#include "map/MapWalker.h"

// What a visitor does at a point of the way, or on the way to it.
enum class AnimationCusMap
{
    None,
    Angry,
    Happy,
    Lay,
    Order1,
    Order2,
    Order3,
    Order4,
    Sit,
    Waiting,
    WalkLeft,
    WalkRight,
    WalkOut,
    WalkUp,
    Idle
};
ENUM_NAMES(AnimationCusMap, None, Angry, Happy, Lay, Order1, Order2, Order3, Order4, Sit, Waiting, WalkLeft, WalkRight,
           WalkOut, WalkUp, Idle)

// A visitor on the map.
class AnimCusMap final : public MapWalker
{
public:
    bool ranDomSpeed = true;
    // What the figure calls each of them.
    std::string Angry, Happy, Lay, Order1, Order2, Order3, Order4, Sit, Waiting, WalkLeft, WalkRight, WalkOut, WalkUp,
        Idle;
    std::vector<AnimationCusMap> ListAnimCus;

    void OnEnable() override;

    const std::string& GetNameAnim(AnimationCusMap kind) const; // empty for None and Idle

protected:
    std::size_t Points() const override { return ListAnimCus.size(); }
    Point At(std::size_t point) const override;
};
FIELDS(AnimCusMap, Angry, Happy, Lay, Order1, Order2, Order3, Order4, Sit, Waiting, WalkLeft, WalkRight, WalkOut,
       WalkUp, Idle, ListAnimCus, ranDomSpeed)
