#include "app/Overlay.h"

#include "core/World.h"
#include "draw/View.h"

namespace
{
constexpr int kFramesPerText = 15; // or nobody could read it
constexpr int kAboveAll = 20000;

const Lettering& Style()
{
    static const Lettering style{.font = "Nunito-Bold", .size = 26, .color = {1, 1, 1, 1}};
    return style;
}
}

void Overlay::Add(double milliseconds, const DrawFrame& frame)
{
    times.Add(milliseconds);
    quads = frame.indices.size() / 6;
    runs = frame.runs.size();
}

void Overlay::Write()
{
    std::size_t objects = 0;
    World::ForEachRoot([&](const GameObject& root) { root.ForEachBelow([&](const GameObject&) { ++objects; }); });
    char line[200];
    std::snprintf(line, sizeof line, "%.1f ms, worst %.1f ms\n%zu quads in %zu runs\n%zu objects\n%.0f MB",
                  times.Share(0.5), times.Share(1), quads, runs, objects, Memory());
    text = line;
    layout = Text::Layout(Style(), text);
}

void Overlay::Draw(DrawList& list)
{
    if (untilWritten-- <= 0)
    {
        Write();
        untilWritten = kFramesPerText;
    }
    constexpr float kMargin = 12;
    const Vec2 corner{-View::CanvasSize().x / 2 + kMargin, View::kDesignHeight / 2 - kMargin};
    const Affine pixels = Affine::Of({}, 0, Vec2{1, 1} / View::kPixelsPerUnit);
    list.Use({.canvas = true, .layer = kAboveAll}, 0);
    const Vec2 size = layout.size + Vec2{kMargin, kMargin} * 2;
    list.Fill(pixels, {corner - Vec2{0, size.y}, size}, {0, 0, 0, 0.65f});
    list.Text(Style(), layout, pixels * Affine{1, 0, 0, 1, corner.x + kMargin, corner.y - kMargin});
}
