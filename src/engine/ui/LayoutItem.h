#pragma once

#include "core/Component.h"

// What an object asks of the layout that it stands in.
class LayoutItem final : public Component
{
public:
    Vec2 preferred;       // 0 leaves it to what the object shows
    float share = 1;      // of the room that is left, where the layout fills it
    bool ignored = false; // stays where it is, such as a badge on a row's corner
};
FIELDS(LayoutItem, preferred, share, ignored)
