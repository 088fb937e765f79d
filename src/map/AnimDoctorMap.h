#pragma once

#include "map/MapWalker.h"

// What a doctor does at a point of the way, or on the way to it.
enum class AnimationNameDoctor
{
    None,
    idleLeft,
    idleRight,
    walkDown,
    walkLeft,
    walkRight,
    walkUp,
    workLeft,
    workRight,
    lose,
    walkOut
};
ENUM_NAMES(AnimationNameDoctor, None, idleLeft, idleRight, walkDown, walkLeft, walkRight, walkUp, workLeft, workRight,
           lose, walkOut)

// A doctor on the map.
class AnimDoctorMap final : public MapWalker
{
public:
    // What the figure calls each of them.
    std::string idleLeft, idleRight, walkDown, walkLeft, walkRight, walkUp, workLeft, workRight, lose, walkOut;
    std::vector<AnimationNameDoctor> ListAnim;
    bool isLoop = false; // goes round, each part of it for its seconds

    void OnEnable() override;

protected:
    std::size_t Points() const override { return ListAnim.size(); }
    Point At(std::size_t point) const override;
    bool WalksByTime() const override { return isLoop; }
    bool ReturnsToStart() const override { return !isLoop; }
};
FIELDS(AnimDoctorMap, idleLeft, idleRight, walkDown, walkLeft, walkRight, walkUp, workLeft, workRight, lose, walkOut,
       ListAnim, isLoop)
