#pragma once

#include "core/GameObject.h"

// What lies under a point of the window.
struct Touched
{
    Ref<GameObject> object;   // the top-most; empty when there is none
    bool ofInterface = false; // it belongs to the interface, which covers the whole scene
};

class ScrollView;

class TouchFinder
{
public:
    static Touched Find(Vec2 screen);
    // The top-most list that lies there in front of what was touched and hides something: between its rows it takes no
    // taps, but can be pulled.
    static Ref<ScrollView> ListAt(Vec2 screen, const Touched& touched);
    // Whether a widget or tap area at or below the object lies there, even if something covers it; `slack` in pixels
    // of the canvas also counts what is a little off.
    static bool Holds(const GameObject& object, Vec2 screen, float slack);
    // Whether what was touched belongs to a window that lies over the object's own.
    static bool IsCovered(const GameObject& object, const GameObject& touched);
};
