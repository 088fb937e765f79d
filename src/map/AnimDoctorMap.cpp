/*
 * Picks a doctor's speed and tells MapWalker, point by point, whether he stands or walks and under
 * which animation name.
 */
#include "map/AnimDoctorMap.h"

#include "core/Random.h"

void AnimDoctorMap::OnEnable()
{
    // The speed is set before the base class is enabled, so that it starts with this value.
    _speedCus = isRandomSkin ? Random::Float(0.3f, 0.7f) : Random::Float(0.5f, 0.8f);
    MapWalker::OnEnable();
}

MapWalker::Point AnimDoctorMap::At(std::size_t point) const
{
    static const std::string none;
    switch (ListAnim[point])
    {
    case AnimationNameDoctor::idleLeft:
        return {Manner::Stands, idleLeft};
    case AnimationNameDoctor::idleRight:
        return {Manner::Stands, idleRight};
    case AnimationNameDoctor::workLeft:
        return {Manner::Stands, workLeft};
    case AnimationNameDoctor::workRight:
        return {Manner::Stands, workRight};
    case AnimationNameDoctor::walkDown:
        return {Manner::Walks, walkDown};
    case AnimationNameDoctor::walkLeft:
        return {Manner::Walks, walkLeft};
    case AnimationNameDoctor::walkRight:
        return {Manner::Walks, walkRight};
    case AnimationNameDoctor::walkUp:
        return {Manner::Walks, walkUp};
    case AnimationNameDoctor::walkOut:
        return {Manner::Walks, walkOut};
    // None and lose both end here: the doctor neither stands nor walks at such a point.
    default:
        return {Manner::None, none};
    }
}
