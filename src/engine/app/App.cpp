/*
 * Takes the program from its arguments to its exit code in one of three ways: a content check,
 * play in a window, or an unseen run for a picture or a measurement. Both ways of playing set up
 * the engine, then the game, then open a scene, and step the world until they are done. Quit just
 * sets two globals that their loops and return values read. Standard exceptions from any of the
 * three end up in App::Run, which logs them and returns 1.
 */
#include "app/App.h"

#include "app/Bench.h"
#include "app/ContentCheck.h"
#include "app/Engine.h"
#include "app/Options.h"
#include "app/Overlay.h"
#include "app/SaveFolder.h"
#include "app/StartFailure.h"
#include "app/StartLog.h"
#include "app/Window.h"
#include "audio/Audio.h"
#include "core/Clocks.h"
#include "core/Log.h"
#include "core/World.h"
#include "draw/DrawWorld.h"
#include "draw/FrameBudget.h"
#include "draw/SoftwareRenderer.h"
#include "draw/View.h"
#include "scene/Templates.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "text/Languages.h"

#include <chrono>
#include <iostream>
#include <thread>

namespace
{
constexpr double kFrameLength = 1.0 / 60;
constexpr double kShortestFrame = 0.003; // no screen is faster: below, the driver doesn't wait for it

bool quitting = false;
int exitCode = 0;

void Open(const Game& game, const Options& options)
{
    const std::string& name = options.open.empty() ? game.firstScene : options.open;
    // An empty name opens nothing and is no error; a name without a game.open to take it is.
    if (name.empty() || (game.open && game.open(name)))
        return;
    Log::Error("nothing to open is called \"" + name + "\"");
    App::Quit(1);
}

// Waits until the next frame is due where the window doesn't do so by itself.
class Pace
{
public:
    void Wait()
    {
        const double now = Clocks::Real();
        // Due times advance in fixed steps, so a late frame is made up for by a shorter wait. The
        // lag is capped at one frame: if due was 10.0 and it is now 10.5, due becomes 10.483 and
        // not 10.017, which would bring a burst of hurried frames.
        due = std::max(due + kFrameLength, now - kFrameLength);
        if (due > now)
            std::this_thread::sleep_for(std::chrono::duration<double>(due - now));
    }

private:
    double due = 0;
};

// The game in its window.
class Player
{
public:
    Player(const Game& game, const Options& options)
        : game(game), opened(options.open), window(game.name, options.width, options.height)
    {
        FrameBudget::StayOnTime();
    }

    std::string DrawnBy() const { return window.Drawer().Name(); }

    void Run()
    {
        bool first = true;
        while (!window.Closed() && !quitting)
        {
            const double begin = Clocks::Real();
            window.ReadEvents();
            Audio::KeepOpen();
            if (paused != window.Hidden())
                SetPaused(window.Hidden());
            else if (window.WasLeft() && !paused) // it is still seen and goes on, but nobody plays
            {
                // Does the work of a pause, such as folding the preferences in, and resumes at
                // once.
                SetPaused(true);
                SetPaused(false);
            }
            if (window.PressedReload())
                Reload();
            overlayShown ^= window.PressedOverlay();
            if (!paused)
                PlayFrame();
            if (std::exchange(first, false))
                StartLog::Done("the first picture");
            // While paused no picture is shown that could hold the loop back, and a round under 3
            // ms means that the driver didn't wait, whatever PacesItself says.
            if (paused || !window.PacesItself() || Clocks::Real() - begin < kShortestFrame)
                pace.Wait();
        }
    }

private:
    void PlayFrame()
    {
        const double begin = Clocks::Real();
        World::Frame();
        Pictures::Scale(View::ScreenSize().y / View::kDesignHeight);
        list.Begin(window.Width(), window.Height());
        DrawWorld(list);
        if (overlayShown)
            overlay.Draw(list);
        const DrawFrame& frame = list.Finish();
        window.Show(frame);
        overlay.Add((Clocks::Real() - begin) * 1000, frame);
    }

    void SetPaused(bool value)
    {
        paused = value;
        World::Pause(paused);
        if (paused)
            Preferences::FoldIn();
    }

    void Reload()
    {
        Templates::Reload();
        if (game.reload)
            World::Guard([this] { game.reload(opened); }); // somebody is still writing
    }

    const Game& game;
    // Empty when the game started with its first scene, since just the --open name is kept.
    const std::string opened; // by name
    Window window;
    DrawList list;
    Overlay overlay;
    Pace pace;
    bool paused = false, overlayShown = false;
};

// The data folder must be set before the preferences are opened inside it. At the end the world is
// cleared while audio, preferences and the window are still there; the window goes with player on
// return.
int Play(const Game& game, const Options& options)
{
    StartLog::Done("loading the program");
    Files::DataFolder(options.data.empty() ? SaveFolder::Find(game) : std::filesystem::path(options.data));
    Preferences::Open(Files::DataFolder() / SaveFolder::kStore);
    StartLog::Done("the player's files");
    Player player(game, options);
    StartLog::Done("the window, drawn by " + player.DrawnBy());
    Audio::Open();
    StartLog::Done("the loudspeakers");
    SetUpEngine(game);
    Languages::OfDevice(Window::DeviceLanguages());
    game.setUp();
    Open(game, options);
    StartLog::Done("the game");
    player.Run();
    World::Quit();
    World::Clear();
    Audio::Close();
    Preferences::Close();
    return exitCode;
}

void Shoot(const Options& options)
{
    DrawList list;
    list.Begin(options.width, options.height);
    DrawWorld(list);
    SoftwareRenderer renderer;
    renderer.Draw(list.Finish());
    renderer.Read().Save(options.shot);
}

// Without a display and as fast as the machine can: the same each time.
int PlayUnseen(const Game& game, const Options& options)
{
    // The process number keeps runs at the same time out of each other's folder.
    const auto folder = std::filesystem::temp_directory_path() / ("unseen-" + std::to_string(getpid()));
    Files::DataFolder(options.data.empty() ? folder : std::filesystem::path(options.data));
    // Without --data no store is opened, so the run starts without the player's saved preferences.
    if (!options.data.empty())
        Preferences::Open(Files::DataFolder() / SaveFolder::kStore);
    // From here time moves by Clocks::Step and not with the machine, so a slow one plays the same
    // steps as a fast one.
    Clocks::SetByHand(Clocks::Utc(), Clocks::LocalOffset());
    View::ScreenSize({static_cast<float>(options.width), static_cast<float>(options.height)});
    Pictures::Scale(View::ScreenSize().y / View::kDesignHeight);
    SetUpEngine(game);
    game.setUp();
    Open(game, options);
    // Counts game time: 2 seconds are about 120 frames, however long they take to compute.
    for (double time = 0; time < options.after && !quitting; time += kFrameLength)
    {
        Clocks::Step(kFrameLength);
        World::Frame();
    }
    // A failed run, for instance one where Open knew no such name, leaves neither figures nor a
    // picture.
    if (exitCode == 0 && options.bench > 0)
        Bench(options.bench, options.width, options.height);
    if (exitCode == 0 && !options.shot.empty())
        Shoot(options);
    World::Clear();
    Preferences::Close();
    // Just the temporary folder; one given with --data isn't touched.
    std::filesystem::remove_all(folder);
    return exitCode;
}

int Check(const Game& game)
{
    SetUpEngine(game);
    auto problems = CheckContent(OpenBuiltPacks(game));
    if (game.checkContent)
        std::ranges::copy(game.checkContent(), std::back_inserter(problems));
    for (const std::string& problem : problems)
        std::cout << problem << '\n';
    return problems.empty() ? 0 : 1;
}
}

void App::Quit(int code)
{
    // Called before a loop starts, as Open may do, it lets no frame run at all.
    quitting = true;
    exitCode = code;
}

int App::Run(const Game& game, std::span<char* const> arguments)
{
    Options options;
    try
    {
        options = Options::Read(arguments);
    }
    catch (const std::invalid_argument& error)
    {
        std::cerr << error.what() << '\n' << Options::Usage();
        return 2;
    }
    if (options.help)
    {
        std::cout << Options::Usage();
        return 0;
    }
    const bool hasWindow = !options.check && options.shot.empty() && options.bench == 0;
    try
    {
        if (options.check)
            return Check(game);
        return hasWindow ? Play(game, options) : PlayUnseen(game, options);
    }
    catch (const std::exception& error)
    {
        Log::Error(error.what());
        if (hasWindow)
            StartFailure::Show(game, error);
        return 1;
    }
}
