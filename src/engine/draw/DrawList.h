#pragma once

#include "draw/Picture.h"

#include <cstdint>
#include <span>

struct Vertex
{
    Vec2 at; // in the world
    Vec2 uv;
    Color color;
};

// Collects what one frame shows. Everything becomes triangles, sorted by layer, order, depth and place in the tree.
class DrawList
{
public:
    // The whole picture with its anchor at the origin of `at`; 100 pixels are one unit in the world, one on a canvas.
    void Add(const Picture& picture, const Affine& at, Color tint = {});
    // Stretched into a rectangle; borders keep their size.
    void AddIn(const Picture& picture, const Affine& at, const Rect& rect, Color tint = {});
    void Fill(const Affine& at, const Rect& rect, Color color);
    void Mesh(const Texture* texture, std::span<const Vertex> corners, std::span<const std::uint16_t> triangles);
};
