/*
 * Measures the processor time of each frame in three laps and prints the figures of one part of
 * the game at a time. The Answers step sets the start of a frame, and the Picture step takes the
 * laps and adds them up, so Answers has to run first. Part prints what came before it and starts
 * anew, so the last part needs a Print of its own.
 */
#include "Stopwatch.h"

#include "Allocations.h"
#include "core/World.h"
#include "draw/DrawWorld.h"
#include "draw/FrameBudget.h"
#include "draw/Picture.h"
#include "draw/View.h"

#include <cstdio>
#include <ctime>

namespace
{
// Of all threads, in milliseconds. Other programs on the machine hardly change it.
double ProcessorTime()
{
    timespec time{};
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &time);
    // 2 s and 500,000,000 ns give 2000 + 500 = 2500 ms.
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}
}

Stopwatch::Stopwatch(int width, int height) : width(width), height(height)
{
    FrameBudget::StayOnTime(); // as in a window
    const Vec2 size{static_cast<float>(width), static_cast<float>(height)};
    View::ScreenSize(size);
    Pictures::Scale(size.y / View::kDesignHeight);
    list.Begin(width, height);
    renderer.Draw(list.Finish()); // takes the memory for its pictures, as a window did long before
    // Both steps hold this object's address, so it has to stay in its place as long as the World
    // may run them.
    World::AddStep(Phase::Answers,
                   [this]
                   {
                       begin = ProcessorTime();
                       allocated = Allocations::Count();
                   });
    World::AddStep(Phase::Picture, [this] { Draw(); });
}

void Stopwatch::Part(const std::string& name)
{
    // Has to come first: it still needs the name and the numbers of the part that ends.
    Print();
    part = name;
    above8 = above16 = 0;
    frames = allocations = redrawn = FrameTimes(kMost);
    worst = {};
}

void Stopwatch::Print()
{
    // The first Part has nothing before it to print, and frames drawn before any part has a name
    // are dropped.
    if (frames.Count() == 0 || part.empty())
        return;
    std::printf("%-26s %5zu frames   p50 %6.2f   p99 %6.2f   worst %6.2f ms = rules %.2f + list %.2f + pixels %.2f",
                part.c_str(), frames.Count(), frames.Share(0.5), frames.Share(0.99), worst.All(), worst.rules,
                worst.list, worst.pixels);
    std::printf("   %d above 8, %d above 16   %.0f allocations a frame   %2.0f %% drawn anew   %.0f MB\n", above8,
                above16, allocations.Share(0.5), redrawn.Share(0.5), Memory());
    std::fflush(stdout);
    // The renderer still holds the part's last frame here. The name is put straight behind the
    // folder, so the folder has to end with a slash.
    if (!pictures.empty())
        renderer.Read().Save(pictures + part + ".png");
}

double Stopwatch::Lap()
{
    const double now = ProcessorTime();
    // One reading ends this lap and begins the next, so no time is lost between them.
    return now - std::exchange(begin, now);
}

double Stopwatch::PartRedrawn() const
{
    double pixels = 0;
    for (const ScreenRect& part : renderer.Redrawn())
        pixels += static_cast<double>(part.right - part.left) * (part.bottom - part.top);
    // On a screen of 1000 x 2000, one part of 500 x 1000 gives 100 * 500,000 / 1000 / 2000 = 25.
    // Parts that overlap would count twice.
    return 100 * pixels / width / height;
}

void Stopwatch::Draw()
{
    Times times{.rules = Lap()};
    list.Begin(width, height);
    DrawWorld(list);
    const DrawFrame& frame = list.Finish();
    times.list = Lap();
    // Taken before the renderer draws, so what it allocates isn't counted.
    allocations.Add(static_cast<double>(Allocations::Count() - allocated));
    renderer.Draw(frame);
    times.pixels = Lap();
    frames.Add(times.All());
    // A frame of 20 ms counts here and above 16 too.
    above8 += times.All() > 8;
    above16 += times.All() > 16;
    redrawn.Add(PartRedrawn());
    if (times.All() > worst.All())
        worst = times;
}
