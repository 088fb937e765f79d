#pragma once

#include "core/Component.h"

class DrawList;

// A component that can be seen. Below a canvas the canvas decides on layer and order, elsewhere these fields do.
class Drawable : public Component
{
public:
    std::string layer = "Default";
    int order = 0;

    virtual void Draw(DrawList& list) = 0;
};
FIELDS(Drawable, layer, order)
