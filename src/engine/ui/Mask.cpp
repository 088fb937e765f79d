/*
 * Makes a new clip from the current one and its object's rectangle.
 */
#include "ui/Mask.h"

#include "core/GameObject.h"
#include "draw/DrawList.h"

void Mask::Change(DrawState& state, DrawList& list)
{
    state.clip = list.Clip(state.clip, Object()->World(), Object()->LocalRect());
}
