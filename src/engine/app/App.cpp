#include "app/App.h"

#include "app/Engine.h"
#include "app/Options.h"
#include "app/StartLog.h"
#include "app/Window.h"
#include "audio/Audio.h"
#include "core/Clocks.h"
#include "core/Log.h"
#include "core/World.h"
#include "draw/DrawWorld.h"
#include "draw/SoftwareRenderer.h"
#include "draw/View.h"
#include "scene/ContentCheck.h"
#include "scene/Templates.h"
#include "storage/Files.h"
#include "storage/Preferences.h"

#include <chrono>
#include <iostream>
#include <thread>

namespace
{
constexpr double kFrameLength = 1.0 / 60;

bool quitting = false;

void RegisterAll(const Game& game)
{
    SetUpEngine();
    if (game.registerComponents)
        game.registerComponents();
}

void Open(const Game& game, const Options& options)
{
    if (!options.open.empty() && !(game.open && game.open(options.open)))
        Log::Error("nothing to open is called \"" + options.open + "\"");
}

// Waits until the next frame is due where the window doesn't do so by itself.
class Pace
{
public:
    void Wait()
    {
        const double now = Clocks::Real();
        due = std::max(due + kFrameLength, now - kFrameLength);
        if (due > now)
            std::this_thread::sleep_for(std::chrono::duration<double>(due - now));
    }

private:
    double due = 0;
};

void SetPaused(bool paused)
{
    World::Pause(paused);
    if (paused)
        Preferences::FoldIn();
}

int Play(const Game& game, const Options& options)
{
    StartLog log;
    log.Done("loading the program");
    Files::DataFolder(options.data.empty() ? Files::UserFolder(game.name) : std::filesystem::path(options.data));
    Preferences::Open(Files::DataFolder() / "preferences.db");
    log.Done("the player's files");
    Window window(game.name, options.width, options.height);
    log.Done("the window, drawn by " + window.Drawer().Name());
    Audio::Open();
    log.Done("the loudspeakers");
    RegisterAll(game);
    game.setUp();
    Open(game, options);
    log.Done("the game");

    DrawList list;
    Pace pace;
    bool paused = false, first = true;
    while (!window.Closed() && !quitting)
    {
        window.ReadEvents();
        if (paused != window.Hidden())
            SetPaused(paused = window.Hidden());
        if (window.PressedReload())
        {
            Templates::Reload();
            if (game.reload)
                game.reload();
        }
        if (!paused)
        {
            World::Frame();
            Pictures::Scale(View::ScreenSize().y / View::kDesignHeight);
            list.Begin(window.Width(), window.Height());
            DrawWorld(list);
            window.Show(list.Finish());
            if (std::exchange(first, false))
                log.Done("the first picture");
        }
        if (paused || !window.PacesItself())
            pace.Wait();
    }
    World::Quit();
    World::Clear();
    Audio::Close();
    Preferences::Close();
    return 0;
}

// Without a display and as fast as the machine can: the same picture each time.
int Shoot(const Game& game, const Options& options)
{
    const auto folder = std::filesystem::temp_directory_path() / ("shot-" + std::to_string(getpid()));
    Files::DataFolder(options.data.empty() ? folder : std::filesystem::path(options.data));
    if (!options.data.empty())
        Preferences::Open(Files::DataFolder() / "preferences.db");
    Clocks::SetByHand(Clocks::Utc(), Clocks::LocalOffset());
    View::ScreenSize({static_cast<float>(options.width), static_cast<float>(options.height)});
    Pictures::Scale(View::ScreenSize().y / View::kDesignHeight);
    RegisterAll(game);
    game.setUp();
    Open(game, options);
    for (double time = 0; time < options.after && !quitting; time += kFrameLength)
    {
        Clocks::Step(kFrameLength);
        World::Frame();
    }
    DrawList list;
    list.Begin(options.width, options.height);
    DrawWorld(list);
    SoftwareRenderer renderer;
    renderer.Draw(list.Finish());
    renderer.Read().Save(options.shot);
    World::Clear();
    Preferences::Close();
    std::filesystem::remove_all(folder);
    return 0;
}

int Check(const Game& game)
{
    RegisterAll(game);
    auto problems = CheckContent();
    if (game.checkContent)
        std::ranges::copy(game.checkContent(), std::back_inserter(problems));
    for (const std::string& problem : problems)
        std::cout << problem << '\n';
    return problems.empty() ? 0 : 1;
}
}

void App::Quit()
{
    quitting = true;
}

int App::Run(const Game& game, std::span<char* const> arguments)
{
    try
    {
        const Options options = Options::Read(arguments);
        if (options.help)
            std::cout << Options::Usage();
        else if (options.check)
            return Check(game);
        else if (!options.shot.empty())
            return Shoot(game, options);
        else
            return Play(game, options);
        return 0;
    }
    catch (const std::invalid_argument& error)
    {
        std::cerr << error.what() << '\n' << Options::Usage();
        return 2;
    }
    catch (const std::exception& error)
    {
        Log::Error(error.what());
        return 1;
    }
}
