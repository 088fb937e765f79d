#include "Career.h"
#include "Diary.h"
#include "Lessons.h"
#include "LevelPlayer.h"
#include "Newcomer.h"
#include "Playthrough.h"
#include "Stopwatch.h"
#include "TapFile.h"
#include "Wardvale.h"
#include "app/FrameTimes.h"
#include "core/Clocks.h"
#include "core/Log.h"
#include "core/World.h"
#include "draw/DrawList.h"
#include "draw/DrawWorld.h"
#include "draw/Picture.h"
#include "draw/SoftwareRenderer.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"
#include "text/Numbers.h"

#include <chrono>
#include <cstdio>
#include <fstream>
#include <sstream>

// Plays levels by itself and says how they went:
//
//     levels 1 10            levels 1 to 10, each with several seeds, by three kinds of players
//     levels 8 --shot 25 x   level 8 until its 25th second, as x.png and small as x-small.png
//     levels 8 --shot 25 x 40 0.25   forty of them, a quarter of a second apart
//     levels 8 --order 11 --shot 25 x   where all patients want the same
//     levels 8 --upgrades 20 --shot 25 x   with so many upgrades
//     levels 8 --taps        what the attentive player tapped, as a file of taps
//     levels --career 40     plays on from a fresh install to level 40 and buys upgrades; "casual" after it plays so
//     levels --hospital 3    all levels of a hospital, by three kinds of players with the upgrades that they can
//     afford;
//                            "lines" after it prints for programs, such as tune.py
//     levels --newcomer 180 x   a fresh install, filmed for so many seconds, two pictures a second; "1280 720" after it
//                            is the window, "between" films only what lies between levels, every other second
//     levels --days 1 9 x    the same somebody's first to ninth day, a picture of whatever comes up, and what led to
//     it;
//                            a day can be played again from the save of the one before. "844 390" is the window.
//     levels --lessons 2 x   the tutorials of a hospital's levels, with a picture of each step; likewise
//     levels --play FILE     plays such a file
//     levels --measure 1280 720   from the loading scene through two levels: how long the frames take
//     levels --measure 1280 720 157   likewise, in that level
//     levels --measure 1280 720 UIStore MapHos4   popups and maps with all decorations, as they open, rest and are
//                            dragged; "all" is every one. A folder before them, such as "x/", gets a picture of each
//                            part.

namespace
{
constexpr int kSeeds = 8;

double Now()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

void PlayMany(int level, const char* name, PlayManner manner)
{
    int won = 0, stuck = 0;
    double seconds = 0, idle = 0, bored = 0, served = 0, lost = 0, score = 0;
    const double begin = Now();
    int goal = 0;
    for (int seed = 1; seed <= kSeeds; ++seed)
    {
        const LevelResult result = LevelPlayer::PlayApart(level, seed, manner);
        won += result.won;
        stuck += !result.ended;
        seconds += result.seconds;
        idle += result.idle;
        bored += result.bored;
        served += result.served;
        lost += result.lost;
        score += result.score;
        goal = result.goal;
    }
    std::printf("%3d %-9s won %d of %d  %4.0f s  idle %2.0f%%  bored %2.0f%%  served %4.1f  lost %4.1f  score %5.1f of "
                "%-4d %5.0f x%s\n",
                level, name, won, kSeeds, seconds / kSeeds, 100 * idle / seconds, 100 * bored / seconds,
                served / kSeeds, lost / kSeeds, score / kSeeds, goal, seconds / (Now() - begin),
                stuck ? "  STUCK" : "");
}

void Shoot(const std::string& file, int width, int height)
{
    View::ScreenSize({static_cast<float>(width), static_cast<float>(height)});
    Pictures::Scale(static_cast<float>(height) / View::kDesignHeight);
    DrawList list;
    list.Begin(width, height);
    DrawWorld(list);
    SoftwareRenderer renderer;
    renderer.Draw(list.Finish());
    renderer.Read().Save(file);
}

// Pictures of an attentive player's level, from a second on, so many seconds apart.
void ShootLevel(int level, int upgrades, int order, double second, const std::string& name, int count, double apart)
{
    TestGame game;
    int taken = 0;
    double start = -1;
    World::AddStep(Phase::Picture,
                   [&]
                   {
                       start = start < 0 && GameSetting::isPlayGame ? Clocks::Real() : start;
                       if (start < 0 || taken == count || Clocks::Real() < start + second + taken * apart)
                           return;
                       const std::string number = count > 1 ? "-" + std::to_string(taken) : "";
                       ++taken;
                       Shoot(name + number + "-small.png", 820, 461);
                       Shoot(name + number + ".png", 1920, 1080);
                   });
    LevelPlayer player(game, kAttentive);
    if (upgrades > 0)
        Career::Improve(upgrades, level);
    LevelPlayer::Open(game, level);
    LevelPlayer::LetAllWish(order);
    player.GoOn(second + count * apart);
    game.Until([&] { return taken == count; }); // also what comes after the level
}

void FilmNewcomer(double seconds, const std::string& name, int width, int height, bool betweenLevels)
{
    constexpr double kApart = 0.5;
    TestGame game;
    View::ScreenSize({static_cast<float>(width), static_cast<float>(height)});
    int taken = 0;
    World::AddStep(Phase::Picture,
                   [&, start = Clocks::Real()]
                   {
                       if (Clocks::Real() < start + taken * kApart)
                           return;
                       std::array<char, 16> number{};
                       std::snprintf(number.data(), number.size(), "%03d", taken++);
                       if (betweenLevels && (GameSetting::LevelRuns() || taken % 4 != 0))
                           return;
                       Shoot(name + "-" + number.data() + ".png", width, height);
                   });
    Newcomer player(game, Newcomer::Manners::Listens);
    player.Start();
    while (taken * kApart < seconds)
        player.ActOnce();
}

void ShowLessons(int hospital, const std::string& name, int width, int height)
{
    for (const DataTutorialGamePlay& tutorial : Lessons::Of(hospital))
    {
        const auto play = [&]
        {
            TestGame game;
            View::ScreenSize({static_cast<float>(width), static_cast<float>(height)});
            const auto shoot = [&](int step)
            { Shoot(name + "-" + tutorial.KeySaveTut + "-" + std::to_string(step) + ".png", width, height); };
            return Lessons::Play(game, tutorial, shoot);
        };
        std::printf("%-22s level %3d: %d of %zu steps\n", tutorial.KeySaveTut.c_str(), tutorial.Level,
                    LevelPlayer::Apart<int>(play), tutorial.ListTutorial.size());
        std::fflush(stdout);
    }
}

// What an option behind the level says, which is taken out; otherwise 0.
int TakeNumber(std::vector<std::string>& words, const char* option)
{
    if (words.size() < 3 || words[1] != option)
        return 0;
    const int number = std::stoi(words[2]);
    words.erase(words.begin() + 1, words.begin() + 3);
    return number;
}

void Measure(int width, int height, std::span<const std::string> names)
{
    if (!names.empty() && names[0].ends_with('/'))
    {
        Stopwatch::pictures = names[0];
        names = names.subspan(1);
    }
    if (names.size() == 1 && names[0] == "all")
        return Measure(width, height, AllScreens());
    if (names.empty())
        MeasurePlaythrough(width, height);
    for (const std::string& name : names)
        if (const int level = Numbers::ParseInt(name).value_or(0); level > 0)
            MeasureLevel(width, height, level);
        else
            LevelPlayer::Apart<bool>([&] { return MeasureScreen(width, height, name), true; });
}

std::string Read(const std::string& file)
{
    std::ostringstream text;
    text << std::ifstream(file).rdbuf();
    return text.str();
}
}

int main(int count, char** arguments)
{
    TestGame::game = Wardvale();
    Log::PrintFrom(LogLevel::Warning);
    std::vector<std::string> words(arguments + 1, arguments + count);
    const int upgrades = TakeNumber(words, "--upgrades"), order = TakeNumber(words, "--order");
    if (words.size() == 2 && words[0] == "--play")
    {
        TestGame game;
        TapFile::Play(game, Read(words[1]));
        const LevelResult result = LevelPlayer::Result();
        std::printf("%s, %d served, %d coins\n", result.won ? "won" : "not won", result.served, result.coins);
        return 0;
    }
    if (words.size() >= 2 && words[0] == "--career")
    {
        Career(words.back() == "casual" ? kCasual : kAttentive).PlayUntil(std::stoi(words[1]));
        return 0;
    }
    if (words.size() >= 2 && words[0] == "--hospital")
    {
        constexpr int kFewSeeds = 4; // tune.py plays a hospital several times
        const bool lines = words.back() == "lines";
        Career(kAttentive).PlayHospital(std::stoi(words[1]), lines ? kFewSeeds : kSeeds, lines);
        return 0;
    }
    if (words.size() >= 4 && words[0] == "--days")
    {
        const int width = words.size() == 6 ? std::stoi(words[4]) : 1280;
        const int height = words.size() == 6 ? std::stoi(words[5]) : 720;
        for (int day = std::stoi(words[1]); day <= std::stoi(words[2]); ++day)
            Diary{words[3], [=](const std::string& file) { Shoot(file, width, height); }}.Write(day);
        return 0;
    }
    if (words.size() >= 3 && words[0] == "--lessons")
    {
        const bool sized = words.size() == 5;
        ShowLessons(std::stoi(words[1]), words[2], sized ? std::stoi(words[3]) : 1280,
                    sized ? std::stoi(words[4]) : 720);
        return 0;
    }
    if (words.size() >= 3 && words[0] == "--newcomer")
    {
        const bool sized = words.size() == 5, betweenLevels = words.size() == 4;
        FilmNewcomer(std::stod(words[1]), words[2], sized ? std::stoi(words[3]) : 1280,
                     sized ? std::stoi(words[4]) : 720, betweenLevels);
        return 0;
    }
    if (words.size() >= 3 && words[0] == "--measure")
    {
        Measure(std::stoi(words[1]), std::stoi(words[2]), std::span(words).subspan(3));
        return 0;
    }
    if (words.empty())
        return 1;
    const int first = std::stoi(words[0]);
    if (words.size() >= 4 && words[1] == "--shot")
    {
        const bool film = words.size() == 6;
        ShootLevel(first, upgrades, order, std::stod(words[2]), words[3], film ? std::stoi(words[4]) : 1,
                   film ? std::stod(words[5]) : 1);
        return 0;
    }
    if (words.size() == 2 && words[1] == "--taps")
    {
        TestGame game;
        LevelPlayer player(game, kAttentive);
        player.Play(first);
        std::fputs(player.Taps().c_str(), stdout);
        return 0;
    }
    Pictures::Find(""); // opens the atlases once for all who play
    const int last = words.size() > 1 ? std::stoi(words[1]) : first;
    for (int level = first; level <= last; ++level)
    {
        PlayMany(level, "attentive", kAttentive);
        PlayMany(level, "casual", kCasual);
        PlayMany(level, "lazy", kLazy);
    }
}
