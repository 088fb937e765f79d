#pragma once

#include "draw/DrawGroup.h"
#include "draw/Picture.h"

#include <cstdint>
#include <span>

struct TextLayout;
struct Lettering;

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
    // How long a drawing's pixel is here: 1 on a canvas, else 0.01. For things put together from several pictures.
    float Pixel() const;
    // The whole picture with its anchor at the origin of `at`; 100 pixels are one unit in the world, one on a canvas.
    void Add(const Picture& picture, const Affine& at, Color tint = {});
    // Stretched into a rectangle; borders keep their size.
    void AddIn(const Picture& picture, const Affine& at, const Rect& rect, Color tint = {});
    void Fill(const Affine& at, const Rect& rect, Color color);
    void Mesh(const Texture* texture, std::span<const Vertex> corners, std::span<const std::uint16_t> triangles);
    // The layout's origin comes to the origin of `at`.
    void Text(const Lettering& style, const TextLayout& layout, const Affine& at, Color tint = {});

    // A region for DrawState::clip: this rectangle, within the one that already holds.
    int Clip(int outer, const Affine& at, const Rect& rect);
};
