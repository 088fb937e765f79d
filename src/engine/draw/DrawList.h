#pragma once

#include "draw/DrawGroup.h"
#include "draw/Picture.h"
#include "draw/Renderer.h"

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
    float Pixel() const { return state.canvas ? 1 : 0.01f; }
    // The whole picture with its anchor at the origin of `at`; 100 pixels are one unit in the world, one on a canvas.
    void Add(const Picture& picture, const Affine& at, Color tint = {});
    // Stretched into a rectangle; borders keep their size.
    void AddIn(const Picture& picture, const Affine& at, const Rect& rect, Color tint = {});
    void Fill(const Affine& at, const Rect& rect, Color color);
    void Mesh(const Texture* texture, std::span<const Vertex> corners, std::span<const std::uint16_t> triangles);
    // The layout's origin comes to the origin of `at`.
    void Text(const Lettering& style, const TextLayout& layout, const Affine& at, Color tint = {});

    // What lies behind this place is seen blurred. Of several such places the front one counts.
    void Blur();

    // A region for DrawState::clip: this rectangle, within the one that already holds.
    int Clip(int outer, const Affine& at, const Rect& rect);

    // The engine's own: starts a picture of that many pixels, says how the next things are drawn, and sorts it all.
    void Begin(int width, int height);
    void Use(const DrawState& newState, float newDepth);
    const DrawFrame& Finish();

    // From where things are now to pixels of the window, y downwards.
    Affine ToScreen(const Affine& at) const
    {
        return (state.canvas && !state.scene ? canvasToScreen : worldToScreen) * at;
    }

private:
    class TextPass;
    struct Item
    {
        std::uint64_t key;
        const Texture* texture;
        ScreenRect bounds, clip;
        int firstVertex, vertexCount, firstIndex, indexCount;
        int run = 0;
    };

    std::uint32_t Shade(Color color) const;
    void Quad(const Affine& screen, const Rect& rect, Vec2 uvMin, Vec2 uvMax, std::uint32_t color);
    void Quad(const std::array<Vec2, 4>& corners, Vec2 uvMin, Vec2 uvMax, std::uint32_t color);
    void AddSliced(const Picture& picture, const Affine& screen, const Rect& rect, std::uint32_t color);
    void Close(const Texture* texture, std::size_t firstVertex, std::size_t firstIndex);
    int RunFor(const Item& item);
    void AddRuns(std::span<const std::pair<std::uint64_t, int>> places);
    void Emit();

    DrawState state;
    float depth = 0;
    Affine canvasToScreen, worldToScreen;
    std::vector<ScreenRect> clips;
    std::vector<ScreenVertex> vertices;
    std::vector<int> indices;
    std::vector<Item> items;
    std::vector<std::pair<std::uint64_t, int>> order; // keys and numbers of the items
    std::pair<std::uint64_t, int> blur;               // where it lies among them; at first behind all
    std::vector<ScreenRect> runBounds;
    DrawFrame frame;
};
