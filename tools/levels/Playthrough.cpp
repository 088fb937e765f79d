#include "Playthrough.h"

#include "LevelPlayer.h"
#include "app/FrameTimes.h"
#include "core/World.h"
#include "draw/DrawList.h"
#include "draw/DrawWorld.h"
#include "draw/Picture.h"
#include "draw/SoftwareRenderer.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"
#include "scene/Scenes.h"

#include <chrono>
#include <cstdio>

namespace
{
constexpr int kLevels = 2;

// Draws each frame of the game and keeps the time of each, by what was going on.
class Stopwatch
{
public:
    Stopwatch(int width, int height) : width(width), height(height)
    {
        World::AddStep(Phase::Answers, [this] { begin = std::chrono::steady_clock::now(); });
        World::AddStep(Phase::Picture, [this] { Draw(); });
    }

    // What follows belongs to this part of the game.
    void Part(const std::string& name)
    {
        Print();
        part = name;
        frames = FrameTimes(kMost);
        worst = {};
    }

    void Print() const
    {
        if (frames.Count() > 0)
            std::printf("%-16s %5zu frames   p50 %6.2f   p99 %6.2f   worst %6.2f ms = rules %.2f + list %.2f + pixels "
                        "%.2f\n",
                        part.c_str(), frames.Count(), frames.Share(0.5), frames.Share(0.99), worst.All(), worst.rules,
                        worst.list, worst.pixels);
    }

private:
    static constexpr std::size_t kMost = 100'000;
    struct Times
    {
        double rules = 0, list = 0, pixels = 0;
        double All() const { return rules + list + pixels; }
    };

    double Lap()
    {
        const auto now = std::chrono::steady_clock::now();
        return std::chrono::duration<double, std::milli>(now - std::exchange(begin, now)).count();
    }

    void Draw()
    {
        Times times{.rules = Lap()};
        list.Begin(width, height);
        DrawWorld(list);
        const DrawFrame& frame = list.Finish();
        times.list = Lap();
        renderer.Draw(frame);
        times.pixels = Lap();
        frames.Add(times.All());
        if (times.All() > worst.All())
            worst = times;
    }

    const int width, height;
    std::chrono::steady_clock::time_point begin;
    DrawList list;
    SoftwareRenderer renderer;
    std::string part;
    FrameTimes frames{kMost};
    Times worst;
};

class Playthrough
{
public:
    Playthrough(int width, int height) : watch(width, height)
    {
        const Vec2 size{static_cast<float>(width), static_cast<float>(height)};
        View::ScreenSize(size);
        Pictures::Scale(size.y / View::kDesignHeight);
    }

    void Play()
    {
        watch.Part("loading");
        Scenes::Open("SceneDownload");
        ReachMap();
        for (int level = 1; level <= kLevels; ++level)
            PlayLevel();
        watch.Print();
    }

private:
    void PlayLevel()
    {
        watch.Part("map dragged");
        DragMap();
        watch.Part("choosing a level");
        Tap("btnPlay");
        game.Seconds(1);
        watch.Part("level begins");
        Tap("UISellectLevel/window/buttons/play");
        game.Until([] { return GameSetting::LevelRuns(); });
        LevelPlayer player(game, kAttentive);
        player.GoOn(5);
        watch.Part("pause");
        Tap("UIGameplay/pause");
        game.Seconds(1);
        Tap("UIGamePause/window/continue");
        watch.Part("level");
        player.GoOn();
        watch.Part("level won");
        Tap("UIGameWin/window/buttons/next");
        watch.Part("back to the map");
        ReachMap();
    }

    void ReachMap()
    {
        game.Until(
            [this]
            {
                if (game.CanTap("choose")) // a new doctor
                    game.Tap("choose");
                return game.CanTap("btnPlay");
            });
        game.Seconds(2);
    }

    void Tap(const std::string& name)
    {
        game.Until([&] { return game.CanTap(name); });
        game.Tap(name); // says what is wrong
    }

    void DragMap()
    {
        Vec2 finger = View::ScreenSize() / 2;
        const auto push = [&](InputKind kind)
        {
            Input::Push({.kind = kind, .at = finger});
            game.Frames();
        };
        push(InputKind::Down);
        for (int i = 0; i < 120; ++i)
        {
            finger.x += (i % 60 < 30 ? 0.01f : -0.01f) * View::ScreenSize().x;
            push(InputKind::Move);
        }
        push(InputKind::Up);
    }

    TestGame game;
    Stopwatch watch;
};
}

void MeasurePlaythrough(int width, int height)
{
    Playthrough(width, height).Play();
    std::printf("most memory %.0f MB\n", PeakMemory());
}

void MeasureLevel(int width, int height, int level)
{
    TestGame game;
    LevelPlayer::Open(game, level);
    Stopwatch watch(width, height);
    const Vec2 size{static_cast<float>(width), static_cast<float>(height)};
    View::ScreenSize(size);
    Pictures::Scale(size.y / View::kDesignHeight);
    watch.Part("level " + std::to_string(level));
    LevelPlayer(game, kAttentive).GoOn();
    watch.Print();
}
