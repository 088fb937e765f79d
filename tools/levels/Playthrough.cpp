/*
 * Drives the game as a player would and has a Stopwatch time it under named parts: a playthrough
 * from the loading scene, a single level, or one screen. Input goes in through TestGame, and a
 * LevelPlayer takes over while a level runs. Each step waits for its button or for some seconds of
 * game time, and a part is named before the step that it measures. CloseAll and AllScreens also
 * serve other tools that open screens.
 */
#include "Playthrough.h"

#include "LevelPlayer.h"
#include "Stopwatch.h"
#include "app/FrameTimes.h"
#include "data/DataManager.h"
#include "downloads/SceneName.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "map/SceneLoadingHandle.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "storage/Files.h"
#include "text/Numbers.h"
#include "tutorial/TutorialManage.h"

#include <cstdio>

namespace
{
constexpr int kLevels = 2;
constexpr int kComeFar = 40; // the level at which most of the map is open

// There and back, twice, by such a part of the screen each frame.
void Drag(TestGame& game, Vec2 way)
{
    constexpr int kThere = 30, kFrames = 4 * kThere;
    Vec2 finger = View::ScreenSize() / 2;
    const auto push = [&](InputKind kind)
    {
        Input::Push({.kind = kind, .at = finger});
        game.Frames();
    };
    push(InputKind::Down);
    // The sign turns every 30 frames. With a way of 0.01 across, the finger goes from 50 % of the
    // width to 80 % and back, twice, and is let go where it came down.
    for (int i = 0; i < kFrames; ++i)
    {
        finger = finger + way * View::ScreenSize() * (i / kThere % 2 == 0 ? 1.0f : -1.0f);
        push(InputKind::Move);
    }
    push(InputKind::Up);
}

// In every hospital, so that the map is as full as it can get.
void BuildAllDecorations()
{
    constexpr int kItems = 40; // more than any hospital has
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
        for (int id = 1; id <= kItems; ++id)
            DataManager::GetDataHospital(hospital).dataDecorate.SetData({.id = id, .Unlock = 1, .ShowOption = 1});
}

class Playthrough
{
public:
    Playthrough(int width, int height) : watch(width, height) {}

    void Play()
    {
        TutorialManage::isOff = true; // its player doesn't listen
        watch.Part("loading");
        Scenes::Open("SceneDownload");
        ReachMap();
        for (int level = 1; level <= kLevels; ++level)
            PlayLevel();
        watch.Print();
    }

private:
    // Begins and ends on the map with btnPlay in reach, which is why Play can call it again and
    // again after one ReachMap.
    void PlayLevel()
    {
        watch.Part("map dragged");
        Drag(game, {0.01f, 0});
        watch.Part("choosing a level");
        Tap("btnPlay");
        game.Seconds(1);
        watch.Part("level begins");
        Tap("UISellectLevel/window/buttons/play");
        game.Until([] { return GameSetting::LevelRuns(); });
        // The player is made only once the level runs. The first GoOn stops early, so that there
        // is still a level to pause; the second one plays it to its end.
        LevelPlayer player(game, kAttentive);
        player.GoOn(5);
        watch.Part("pause");
        Tap("UIGameplay/pause");
        game.Seconds(1);
        Tap("UIGamePause/window/continue");
        watch.Part("level");
        player.GoOn();
        watch.Part("level won");
        // Counts on a win: this waits for a button that belongs to the popup of a level won.
        Tap("UIGameWin/window/buttons/next");
        watch.Part("back to the map");
        ReachMap();
    }

    void ReachMap()
    {
        // The condition does some work too: while it waits for the map it chooses a doctor
        // whenever that is asked, or btnPlay would stay out of reach.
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

    // Members are made in this order and destroyed in reverse, so the game is there for as long as
    // the stopwatch is.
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
    // Opened before there is a stopwatch, so that loading doesn't count as part of the level.
    LevelPlayer::Open(game, level);
    Stopwatch watch(width, height);
    watch.Part("level " + std::to_string(level));
    LevelPlayer(game, kAttentive).GoOn();
    watch.Print();
}

void CloseAll(TestGame& game)
{
    // One press a second, ten at most, and none if the map is free already. It doesn't tell
    // whether it got there.
    for (int i = 0; i < 10 && !game.CanTap("btnPlay"); ++i)
    {
        game.Back();
        game.Seconds(1);
    }
}

std::vector<std::string> AllScreens()
{
    TestGame::game.registerComponents(); // and what the folders show of their popups
    std::vector<std::string> names = Showcase::Names();
    for (const char* const folder : {"prefabs/UI/Gameplay", "prefabs/UI/Map", "prefabs/UI/Social"})
        for (const auto& file : std::filesystem::directory_iterator(Files::ShippedFolder() / folder))
            names.push_back(file.path().stem());
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
        names.push_back(SceneName::SCENE_MAP + std::to_string(hospital));
    // Sorting has to come first, since unique only drops equal neighbours; a popup can be both in
    // the Showcase and in a folder.
    std::ranges::sort(names);
    names.erase(std::unique(names.begin(), names.end()), names.end());
    return names;
}

void MeasureScreen(int width, int height, const std::string& name)
{
    TestGame game;
    Stopwatch watch(width, height);
    // The progress and the decorations must be there before the map opens, which is then built
    // with them.
    DataManager::GetDataWorldmap(1).Level(kComeFar);
    BuildAllDecorations();
    const bool isMap = name.starts_with(SceneName::SCENE_MAP);
    TestGame::game.open("MapHos1");
    game.Seconds(5);
    CloseAll(game);
    if (isMap)
    {
        watch.Part(name + " opens");
        // The hospital's number is what follows the prefix, 3 for a name that ends in 3 after it;
        // if it can't be read, the first hospital opens.
        SceneLoadingHandle::OpenMap(
            Numbers::ParseInt(name.substr(std::string_view(SceneName::SCENE_MAP).size())).value_or(1));
        game.Seconds(5);
        watch.Part("");
        CloseAll(game);
    }
    else
    {
        watch.Part(name + " opens");
        bool opened = false;
        const auto open = [&] { opened = Showcase::Open(name) || UIController::Instance->OpenByName(name); };
        UIController::Instance->Later("MeasureScreen", 0, open); // within a frame, which then counts it
        // Also gives the delayed call its time to run. It writes to `opened` by reference, so the
        // answer can't be read before this.
        game.Seconds(3);
        if (!opened)
            return; // a template that isn't a popup
    }
    watch.Part(name + " rests");
    game.Seconds(2);
    watch.Part(name + " dragged");
    // Maps are dragged sideways and popups up or down, by a hundredth of the screen each frame.
    Drag(game, isMap ? Vec2{0.01f, 0} : Vec2{0, -0.01f});
    watch.Part("");
    if (!isMap)
    {
        constexpr int kLong = 15; // seconds, after which nothing of the map is at hand any more
        game.Seconds(kLong);
        watch.Part(name + " closes");
        game.Back();
        game.Seconds(1);
    }
    watch.Print();
}
