#pragma once

#include "core/Geometry.h"

class GameObject;

// A frame's step of something on the map; true when it is there. Units a second, seen from its parent.
bool MoveOnMap(GameObject& object, Vec2 target, float speed);
