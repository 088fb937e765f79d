/*
 * Runs the game in a test and saves pictures of it as files. Window draws the current world in
 * software at a size of its own, whatever size the game has. LevelFilm and FilmNewcomer hang a
 * step on the picture phase, which shoots by the clock while a player below keeps the game going;
 * they share the count of pictures taken, which also ends the run. FilmLessons shoots when a step
 * of a tutorial is shown.
 */
#include "Film.h"

#include "Career.h"
#include "Lessons.h"
#include "Newcomer.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "draw/DrawList.h"
#include "draw/DrawWorld.h"
#include "draw/Picture.h"
#include "draw/SoftwareRenderer.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"

#include <cstdio>

void Window::Open() const
{
    View::ScreenSize({static_cast<float>(width), static_cast<float>(height)});
}

void Window::Shoot(const std::string& file) const
{
    // The game's own screen size comes back at the end, so a picture of another size doesn't
    // change where later taps land.
    const Vec2 before = View::ScreenSize();
    Open();
    Pictures::Scale(static_cast<float>(height) / View::kDesignHeight);
    DrawList list;
    list.Begin(width, height);
    DrawWorld(list);
    SoftwareRenderer renderer;
    renderer.Draw(list.Finish());
    renderer.Read().Save(file);
    View::ScreenSize(before);
}

void LevelFilm::Make() const
{
    TestGame game;
    int taken = 0;
    double start = -1;
    World::AddStep(Phase::Picture,
                   [&]
                   {
                       // The clock starts with the first frame of play, not while the level loads.
                       // With second 3 and apart 2, the pictures are due 3, 5 and 7 seconds after
                       // it.
                       start = start < 0 && GameSetting::isPlayGame ? Clocks::Real() : start;
                       if (start < 0 || taken == count || Clocks::Real() < start + second + taken * apart)
                           return;
                       const std::string number = count > 1 ? "-" + std::to_string(taken) : "";
                       ++taken;
                       // Both sizes are drawn in the same step and so show the same moment.
                       Window{820, 461}.Shoot(name + number + "-small.png");
                       Window{1920, 1080}.Shoot(name + number + ".png");
                   });
    LevelPlayer player(game, kAttentive);
    if (upgrades > 0)
        Career::Improve(upgrades, level);
    // The wish needs an open level, because it changes that level's lists.
    LevelPlayer::Open(game, level);
    LevelPlayer::LetAllWish(order);
    player.GoOn(second + count * apart);
    game.Until([&] { return taken == count; }); // also what comes after the level
}

void FilmNewcomer(double seconds, const std::string& name, const Window& window, bool betweenLevels)
{
    constexpr double kApart = 0.5;
    TestGame game;
    window.Open();
    int taken = 0;
    World::AddStep(Phase::Picture,
                   [&, start = Clocks::Real()]
                   {
                       if (Clocks::Real() < start + taken * kApart)
                           return;
                       std::array<char, 16> number{};
                       std::snprintf(number.data(), number.size(), "%03d", taken++);
                       // The count goes on even without a picture, for it is also the clock of the
                       // loop below. It has already risen here, so of 000 to 007 only 003 and 007
                       // are kept, two seconds apart.
                       if (betweenLevels && (GameSetting::LevelRuns() || taken % 4 != 0))
                           return;
                       window.Shoot(name + "-" + number.data() + ".png");
                   });
    Newcomer player(game, {});
    player.Start();
    while (taken * kApart < seconds)
        player.ActOnce();
}

void FilmLessons(int hospital, const std::string& name, const Window& window)
{
    for (const DataTutorialGamePlay& tutorial : Lessons::Of(hospital))
    {
        // Each tutorial gets a process and a game of its own, so that none finds what an earlier
        // one left in statics.
        const auto play = [&]
        {
            TestGame game;
            window.Open();
            const auto shoot = [&](int step)
            { window.Shoot(name + "-" + tutorial.KeySaveTut + "-" + std::to_string(step) + ".png"); };
            return Lessons::Play(game, tutorial, shoot);
        };
        std::printf("%-22s level %3d: %d of %zu steps\n", tutorial.KeySaveTut.c_str(), tutorial.Level,
                    LevelPlayer::Apart<int>(play), tutorial.ListTutorial.size());
        std::fflush(stdout);
    }
}
