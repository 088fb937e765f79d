#pragma once

#include "core/Geometry.h"

// How the scene and the interface appear in the window. Screen points are pixels from the window's lower left corner;
// the interface's objects stand in units like the scene's, 100 of their pixels to a unit, around its middle.
class View
{
public:
    static constexpr float kPixelsPerUnit = 100;
    static constexpr float kDesignHeight = 1080;
    static constexpr float kHalfHeight = kDesignHeight / kPixelsPerUnit / 2; // of the interface

    static Vec2 ScreenSize();
    static void ScreenSize(Vec2 pixels);
    static float Aspect() { return ScreenSize().x / ScreenSize().y; }
    // What a full-screen canvas measures: always 1080 high, as wide as the window's shape asks.
    static Vec2 CanvasSize() { return {kDesignHeight * Aspect(), kDesignHeight}; }

    // The scene's camera; without one it is the interface's own.
    static void SetCamera(Vec2 middle, float halfHeight);
    static Vec2 CameraMiddle();
    static float CameraHalfHeight();

    static Vec2 ScreenToWorld(Vec2 screen);
    static Vec2 WorldToScreen(Vec2 world);
    static Vec2 ScreenToCanvas(Vec2 screen);
    static Vec2 CanvasToScreen(Vec2 canvas);
    static Vec2 WorldToCanvas(Vec2 world) { return ScreenToCanvas(WorldToScreen(world)); }
    static Vec2 CanvasToWorld(Vec2 canvas) { return ScreenToWorld(CanvasToScreen(canvas)); }
};
