/*
 * Converts points between the window's pixels and the units of the scene or the interface, from
 * one shared state that holds the window's size and the camera. Both pairs use the same two
 * formulas; the interface passes a fixed camera at the origin.
 */
#include "draw/View.h"

namespace
{
struct State
{
    Vec2 screen{1920, 1080};
    Vec2 middle;
    float halfHeight = View::kHalfHeight;
} state;

Vec2 FromScreen(Vec2 screen, Vec2 middle, float halfHeight)
{
    // The height sets the scale for both axes, so nothing is distorted. At 1920 by 1080 and a half
    // height of 5.4, the upper right corner is (9.6, 5.4) from the middle.
    return middle + (screen - state.screen / 2) * (2 * halfHeight / state.screen.y);
}

Vec2 ToScreen(Vec2 point, Vec2 middle, float halfHeight)
{
    return state.screen / 2 + (point - middle) * (state.screen.y / (2 * halfHeight));
}
}

Vec2 View::ScreenSize()
{
    return state.screen;
}

void View::ScreenSize(Vec2 pixels)
{
    state.screen = pixels;
}

void View::SetCamera(Vec2 middle, float halfHeight)
{
    state.middle = middle;
    state.halfHeight = halfHeight;
}

Vec2 View::CameraMiddle()
{
    return state.middle;
}

float View::CameraHalfHeight()
{
    return state.halfHeight;
}

Vec2 View::ScreenToWorld(Vec2 screen)
{
    return FromScreen(screen, state.middle, state.halfHeight);
}

Vec2 View::WorldToScreen(Vec2 world)
{
    return ToScreen(world, state.middle, state.halfHeight);
}

Vec2 View::ScreenToCanvas(Vec2 screen)
{
    return FromScreen(screen, {}, kHalfHeight);
}

Vec2 View::CanvasToScreen(Vec2 canvas)
{
    return ToScreen(canvas, {}, kHalfHeight);
}
