#pragma once

#include "core/Component.h"

#include <optional>

// What everything below an object inherits while the tree is drawn.
struct DrawState
{
    bool canvas = false; // below a canvas one unit of a drawing's size is a pixel, and the canvas decides on the order
    bool scene = false;  // on a canvas: it stands in the scene and is seen through its camera
    int layer = 0;       // from DrawLayers::Index
    int order = 0;
    float alpha = 1;
    int clip = 0; // from DrawList::Clip
};

class DrawList;

// A component that decides how its object and everything below it is drawn: a canvas, a group's alpha, a mask.
class DrawGroup : public Component
{
public:
    virtual void Change(DrawState& state, DrawList& list) = 0;
};

// The names of the sorting layers, from back to front. The game sets them at its start.
class DrawLayers
{
public:
    static void Set(std::vector<std::string> names);
    static int Index(std::string_view name); // an unknown one is the first, and logged once
};
