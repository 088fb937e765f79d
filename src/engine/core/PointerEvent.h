#pragma once

#include "core/Geometry.h"

// What one finger or the mouse does, as the hooks of the touched object hear it.
struct PointerEvent
{
    int touch = 0;      // the mouse and the first finger are 0
    Vec2 world;         // in the scene, through its camera
    Vec2 canvas;        // among the interface's objects
    Vec2 worldMovement; // since the last frame
    Vec2 canvasMovement;
};
