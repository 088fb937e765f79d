#pragma once

#include "core/GameObject.h"

struct InputEvent;
struct PointerEvent;

// Hands touches to the objects that they meet. A touch on the interface never reaches the scene.
class TouchRouter
{
public:
    static void Step(); // the engine's own, once a frame

    // Whether a touch began on the interface; for the mouse without a pressed button, whether it is over it.
    static bool IsOverInterface(int touch = 0);

    // Whether a finger rests on something that this object would be dragged by.
    static bool IsHeld(const GameObject& object);
};
