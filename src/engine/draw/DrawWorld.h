#pragma once

#include "draw/DrawList.h"

// Brings everything that can be seen into the list: a walk over the tree, without what is inactive or has no size.
void DrawWorld(DrawList& list);
