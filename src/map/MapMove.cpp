/*
 * Steps an object straight towards its target and puts it exactly there once the rest is no longer
 * than the step, which also keeps a zero distance out of the division.
 */
#include "map/MapMove.h"

#include "core/Clocks.h"
#include "core/GameObject.h"

bool MoveOnMap(GameObject& object, Vec2 target, float speed)
{
    const Vec2 at = object.LocalPosition(), way = target - at;
    const float left = way.Length(), step = speed * Clocks::FrameTime();
    const bool there = left <= step;
    object.LocalPosition(there ? target : at + way * (step / left));
    return there;
}
