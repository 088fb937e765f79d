/*
 * Times three stages of each frame on their own, the world's step, the collecting of the draw list
 * and the software drawing, and prints how the times spread. A second run of as many steps without
 * drawing gives the speed of the rules alone. Time passes through Clocks::Step, so the clock has
 * to be set by hand beforehand, as PlayUnseen does.
 */
#include "app/Bench.h"

#include "app/FrameTimes.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "draw/DrawWorld.h"
#include "draw/FrameBudget.h"
#include "draw/SoftwareRenderer.h"

#include <chrono>
#include <iostream>

namespace
{
constexpr double kStep = 1.0 / 60;

template <class Call>
double Milliseconds(const Call& call)
{
    const auto start = std::chrono::steady_clock::now();
    call();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

void Print(const char* name, const FrameTimes& times)
{
    std::printf("%-10s p50 %6.2f   p95 %6.2f   p99 %6.2f   worst %6.2f ms\n", name, times.Share(0.5), times.Share(0.95),
                times.Share(0.99), times.Share(1));
}
}

void Bench(int frames, int width, int height)
{
    FrameBudget::StayOnTime(); // as in a window
    const auto count = static_cast<std::size_t>(frames);
    // Room for as many times as there are frames, so that none is overwritten.
    FrameTimes all(count), rules(count), lists(count), pixels(count);
    SoftwareRenderer renderer;
    DrawList list;
    const auto step = []
    {
        Clocks::Step(kStep);
        World::Frame();
    };
    const DrawFrame* frame = nullptr;
    const auto collectAll = [&]
    {
        list.Begin(width, height);
        DrawWorld(list);
        frame = &list.Finish();
    };
    // Draws without stepping the world until nothing is late any more; it also sets frame, which
    // is read below.
    do // what a player doesn't see behind the loading picture
    {
        collectAll();
        renderer.Draw(*frame);
    } while (FrameBudget::WasLate());
    for (int i = 0; i < frames; ++i)
    {
        const double rule = Milliseconds(step);
        const double collect = Milliseconds(collectAll);
        const double draw = Milliseconds([&] { renderer.Draw(*frame); });
        rules.Add(rule);
        lists.Add(collect);
        pixels.Add(draw);
        all.Add(rule + collect + draw);
    }
    // Quads and runs are those of the last frame. Six indices count as a quad, so a mesh of 66
    // counts as 11.
    std::printf("%d frames of %dx%d, %zu quads in %zu runs\n", frames, width, height, frame->indices.size() / 6,
                frame->runs.size());
    Print("frame", all);
    Print("  rules", rules);
    Print("  list", lists);
    Print("  pixels", pixels);
    const double seconds = Milliseconds(
                               [&]
                               {
                                   for (int i = 0; i < frames; ++i)
                                       step();
                               }) /
                           1000;
    // 600 frames in 2 seconds would be 300 a second and, at 1/60 each, 5 times real time.
    std::printf("without drawing %.0f frames a second, %.0f times real time\n", frames / seconds,
                frames * kStep / seconds);
    std::printf("most memory %.0f MB\n", PeakMemory());
}
