#include "Stopwatch.h"

#include "Allocations.h"
#include "core/World.h"
#include "draw/DrawWorld.h"
#include "draw/PackedPixels.h"
#include "draw/Picture.h"
#include "draw/View.h"

#include <cstdio>

Stopwatch::Stopwatch(int width, int height) : width(width), height(height)
{
    PackedPixels::StayOnTime(); // as in a window
    const Vec2 size{static_cast<float>(width), static_cast<float>(height)};
    View::ScreenSize(size);
    Pictures::Scale(size.y / View::kDesignHeight);
    World::AddStep(Phase::Answers,
                   [this]
                   {
                       begin = std::chrono::steady_clock::now();
                       allocated = Allocations::Count();
                   });
    World::AddStep(Phase::Picture, [this] { Draw(); });
}

void Stopwatch::Part(const std::string& name)
{
    Print();
    part = name;
    frames = allocations = FrameTimes(kMost);
    worst = {};
}

void Stopwatch::Print() const
{
    if (frames.Count() == 0 || part.empty())
        return;
    std::printf("%-26s %5zu frames   p50 %6.2f   p99 %6.2f   worst %6.2f ms = rules %.2f + list %.2f + pixels %.2f",
                part.c_str(), frames.Count(), frames.Share(0.5), frames.Share(0.99), worst.All(), worst.rules,
                worst.list, worst.pixels);
    std::printf("   %.0f allocations a frame\n", allocations.Share(0.5));
    std::fflush(stdout);
}

double Stopwatch::Lap()
{
    const auto now = std::chrono::steady_clock::now();
    return std::chrono::duration<double, std::milli>(now - std::exchange(begin, now)).count();
}

void Stopwatch::Draw()
{
    Times times{.rules = Lap()};
    list.Begin(width, height);
    DrawWorld(list);
    const DrawFrame& frame = list.Finish();
    times.list = Lap();
    allocations.Add(static_cast<double>(Allocations::Count() - allocated));
    renderer.Draw(frame);
    times.pixels = Lap();
    frames.Add(times.All());
    if (times.All() > worst.All())
        worst = times;
}
