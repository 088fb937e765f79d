/*
 * Turns the words of the command line into one task and its exit code. Run picks a task from kWays
 * by its first word and hands it the remaining words; the task takes them one after another, so
 * the order of the Take calls is the order a user has to type. Tasks finish reading before they
 * start to play, film or measure, so a wrong word costs no time. A task gives 0 when it is through
 * and 1 when a check it makes has failed; an exception from anywhere below ends in main, as a
 * message and 2.
 */
#include "Arguments.h"
#include "Beginners.h"
#include "Career.h"
#include "Diary.h"
#include "Film.h"
#include "LevelPlayer.h"
#include "Playthrough.h"
#include "RealServer.h"
#include "ScreenTexts.h"
#include "Stopwatch.h"
#include "TapFile.h"
#include "Wardvale.h"
#include "core/Log.h"
#include "draw/Picture.h"
#include "life/Life.h"
#include "life/LifeTable.h"
#include "storage/Files.h"
#include "text/Numbers.h"

#include <chrono>
#include <cstdio>

// Plays the game by itself, and says or shows how it went: see `levels --help`.

namespace
{
// PlayMany plays seeds 1 to this number and divides its sums by it, so both follow when it
// changes.
constexpr int kSeeds = 8;

// The clock is steady, so a change of the system time can't spoil a measurement. Only the
// difference of two calls means anything.
double Now()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// Asks for the players' names in the order of kPlayers and stops at the first that was given.
// Without one the caller's own choice stands, which is why each task can have a different usual
// player.
PlayManner TakeManner(Arguments& words, PlayManner otherwise)
{
    for (const Player& player : kPlayers)
        if (words.TakeWord(player.name))
            return Player::At(1, player.manner); // the goal is chosen on a popup, or the first
    return otherwise;
}

// Hands the number back so that it can be wrapped around a Take call. Both ends belong to the
// range: with a last of 6, 1 and 6 pass, while 0 gives "There are hospitals 1 to 6, not 0."
int CheckThereIs(const std::string& what, int number, int last)
{
    if (number < 1 || number > last)
        throw std::invalid_argument("There are " + what + "s 1 to " + std::to_string(last) + ", not " +
                                    std::to_string(number) + ".");
    return number;
}

int TakeHospital(Arguments& words)
{
    return CheckThereIs("hospital", words.TakeNumber("hospital"), 6);
}

// `what` only names the word while it is being read; a number out of range is reported as a level
// in any case.
int TakeLevel(Arguments& words, const char* what = "level")
{
    return CheckThereIs("level", words.TakeNumber(what), LifeRecord::kLevels);
}

// Width comes before height, and each falls back to the usual window for itself, so a width alone
// is enough.
Window TakeWindow(Arguments& words)
{
    const Window usual;
    const int width = words.TakeNumber("width", usual.width);
    return {width, words.TakeNumber("height", usual.height)};
}

// Prints one line for a level and a kind of player, from games that differ only in their seed.
void PlayMany(int level, const Player& player)
{
    LevelResult sum;
    int won = 0, stuck = 0;
    const double begin = Now();
    for (int seed = 1; seed <= kSeeds; ++seed)
    {
        const LevelResult result = LevelPlayer::PlayApart(level, seed, player.manner);
        won += result.won;
        // A game that came back without having ended counts as stuck. It still goes into the sums,
        // so a line marked STUCK has means that include it.
        stuck += !result.ended;
        sum.seconds += result.seconds;
        sum.idle += result.idle;
        sum.bored += result.bored;
        sum.served += result.served;
        sum.lost += result.lost;
        sum.score += result.score;
        // Not added up like the rest: the score is shown against the goal of a single game, here
        // that of the last seed.
        sum.goal = result.goal;
    }
    // Divides as a double, since the counts are whole numbers: 9 lost in 8 games are 1.125, where
    // a whole division would say 1.
    const auto mean = [](int number) { return static_cast<double>(number) / kSeeds; };
    // Idle and bored are shares of all seconds together, so a long game weighs more than a short
    // one: 240 idle of 960 seconds are 25%. The last number is the speed, played seconds for each
    // real one: 960 seconds played in 4 make 240 x.
    std::printf("%3d %-9s won %d of %d  %4.0f s  idle %2.0f%%  bored %2.0f%%  served %4.1f  lost %4.1f  score %5.1f of "
                "%-4d %5.0f x%s\n",
                level, player.name, won, kSeeds, sum.seconds / kSeeds, 100 * sum.idle / sum.seconds,
                100 * sum.bored / sum.seconds, mean(sum.served), mean(sum.lost), mean(sum.score), sum.goal,
                sum.seconds / (Now() - begin), stuck ? "  STUCK" : "");
}

// One number plays that level alone; "3 5" plays 3, 4 and 5, each by every kind of player before
// the next level begins.
int PlayLevels(Arguments& words)
{
    const int first = TakeLevel(words, "first level");
    const int last = words.IsNumber() ? TakeLevel(words, "last level") : first;
    words.End();
    Pictures::Find(""); // opens the atlases once for all who play
    for (int level = first; level <= last; ++level)
        for (const Player& player : kPlayers)
            PlayMany(level, player);
    return 0;
}

// Builds the plan from the words, starts a server where the plan needs one, and lives the life.
// The result is 1 when Play reports something wrong, so a script can tell without reading the
// table.
int LiveThrough(Arguments& words)
{
    Life::Plan plan;
    plan.habits.plays = TakeManner(words, kCasual);
    // Set after the manner was chosen, so it holds for whichever player was named.
    plan.habits.plays.takesHelp = 1;
    plan.habits.isHasty = true;
    plan.habits.isCareless = words.TakeWord("careless");
    // "deaf" is asked first, so the word is taken even when "careless" already decides the matter.
    // A careless player doesn't listen, with or without it.
    plan.habits.listens = !words.TakeWord("deaf") && !plan.habits.isCareless;
    plan.habits.usesBack = words.TakeWord("back");
    plan.habits.watchesAdverts = words.TakeWord("adverts");
    plan.habits.likesItHard = words.TakeWord("hard");
    plan.killedWithin = words.TakeWord("killed") ? 900 : 0;
    plan.isBrief = words.TakeWord("brief");
    plan.staysOpen = words.TakeWord("open");
    plan.isLive = words.TakeWord("published");
    plan.hasDevices = words.TakeWord("devices");
    // "server" is asked first for the same reason: || would otherwise skip it and leave the word
    // behind after "published" or "devices". Those two need a server and bring it with them.
    const bool isOnline = words.TakeWord("server") || plan.isLive || plan.hasDevices;
    plan.seed = words.TakeSetting("seed", plan.seed);
    plan.lastLevel = words.IsNumber() ? TakeLevel(words) : plan.lastLevel;
    words.End();
    // Comes before the server is made, so a plan that can't be played starts nothing.
    if (plan.staysOpen && plan.hasDevices)
        throw std::invalid_argument("\"open\" and \"devices\" exclude each other.");
    // Declared outside the condition so that the server lives until the function returns, through
    // the whole life and the report after it. It stays empty for a life offline.
    std::optional<RealServer> server;
    // The 1 replaces an address that is already in the environment. This has to happen before the
    // Life is built and played.
    if (isOnline)
        setenv("WARDVALE_SERVER", server.emplace().address.c_str(), 1);
    LifeTable table;
    // The plan keeps a reference to the table, which therefore has to be declared before the life
    // and outlast it. It gets the record after each session; End closes the table once Play is
    // over.
    plan.afterSession = [&table](const LifeRecord& record) { table.Go(record); };
    Life life(plan);
    const bool fine = life.Play();
    table.End(life.Record());
    std::printf("\nMost often lost: level %d, %d times running. Killed %d times.\n", life.Record().hardestLevel,
                life.Record().mostLost, life.Record().kills);
    if (!fine)
        std::printf("\nWRONG:\n%sThe save, all taps and a picture of each are in %s.\n", life.Record().Faults().c_str(),
                    life.Save().c_str());
    return fine ? 0 : 1;
}

int PlayFirstLevels(Arguments& words)
{
    // Starts from the default manner, not from one of the named players. "slow" then borrows
    // nothing but the tap of kBeginner.
    PlayManner manner{.followsHand = !words.TakeWord("alone")};
    if (words.TakeWord("slow"))
        manner.tap = kBeginner.tap;
    const int count = words.TakeNumber("number of players", 24);
    // The bound here is the last of the first levels, not the last of the game, and the usual 16
    // is checked against it as well.
    const int level = CheckThereIs("level", words.TakeNumber("level", 16), FirstLevels::kLast);
    words.End();
    return PlayBeginners(count, level, manner) ? 0 : 1;
}

// The two named settings are taken out first, then the rest goes by position: "12 30 a 5 2" is
// level 12 from second 30, five pictures named after a, 2 seconds apart.
int Shoot(Arguments& words)
{
    LevelFilm film;
    film.upgrades = words.TakeSetting("--upgrades", 0);
    film.order = words.TakeSetting("--order", 0);
    film.level = TakeLevel(words);
    film.second = words.TakeSeconds("second");
    film.name = words.TakeText("file name");
    film.count = words.TakeNumber("count", 1);
    // Asks whether a word is left because TakeSeconds has no fallback here. A count alone gives
    // pictures one second apart.
    film.apart = words.IsEmpty() ? 1 : words.TakeSeconds("time between two pictures");
    words.End();
    film.Make();
    return 0;
}

// Writes the taps and nothing else to the standard output, so that it can be redirected into a
// file for PlayTaps. fputs takes the text as it is, where printf would read a percent sign as a
// format.
int PrintTaps(Arguments& words)
{
    const int level = TakeLevel(words);
    words.End();
    TestGame game;
    LevelPlayer player(game, kAttentive);
    player.Play(level);
    std::fputs(player.Taps().c_str(), stdout);
    return 0;
}

int PlayTaps(Arguments& words)
{
    const std::string file = words.TakeText("file");
    words.End();
    const auto text = Files::Read(file);
    if (!text)
        throw std::invalid_argument("There is no file " + file + ".");
    // The game is made only once the file was read, and it has to exist still when Result is asked
    // for. A level that isn't won is no failure: the exit code stays 0.
    TestGame game;
    TapFile::Play(game, *text);
    const LevelResult result = LevelPlayer::Result();
    std::printf("%s, %d served, %d coins\n", result.won ? "won" : "not won", result.served, result.coins);
    return 0;
}

int MakeCareer(Arguments& words)
{
    const PlayManner manner = TakeManner(words, kAttentive);
    const int level = TakeLevel(words, "last level");
    words.End();
    Career(manner).PlayUntil(level);
    return 0;
}

int PlayHospital(Arguments& words)
{
    const bool lines = words.TakeWord("lines");
    Career::Games games;
    // At least one game is played, even for "games 0".
    games.count = std::max(words.TakeSetting("games", games.count), 1);
    games.firstSeed = words.TakeSetting("seed", games.firstSeed);
    const int hospital = TakeHospital(words);
    words.End();
    Pictures::Find(""); // as above
    Career(kAttentive).PlayHospital(hospital, games, lines);
    return 0;
}

int ShowNewcomer(Arguments& words)
{
    const bool between = words.TakeWord("between");
    const double seconds = words.TakeSeconds("length");
    const std::string name = words.TakeText("file name");
    const Window window = TakeWindow(words);
    words.End();
    FilmNewcomer(seconds, name, window, between);
    return 0;
}

int ShowDays(Arguments& words)
{
    // The two are set from left to right, so the first day is the word that comes first.
    const int first = words.TakeNumber("first day"), last = words.TakeNumber("last day");
    const std::string name = words.TakeText("file name");
    const Window window = TakeWindow(words);
    words.End();
    // Goes upwards one day at a time, because a day continues from the save of the one before. The
    // window is copied into each diary's function, which opens it anew for every picture.
    for (int day = first; day <= last; ++day)
        Diary{name,
              [=](const std::string& file)
              {
                  window.Open();
                  window.Shoot(file);
              }}
            .Write(day);
    return 0;
}

int ShowLessons(Arguments& words)
{
    const int hospital = TakeHospital(words);
    const std::string name = words.TakeText("file name");
    const Window window = TakeWindow(words);
    words.End();
    FilmLessons(hospital, name, window);
    return 0;
}

// Sorts what follows the size: a folder, "all", levels by number and screens by name may come, and
// with no names left the whole playthrough is measured.
int Measure(Arguments& words)
{
    const int width = words.TakeNumber("width"), height = words.TakeNumber("height");
    std::vector<std::string> names;
    while (!words.IsEmpty())
        names.push_back(words.TakeText("level or screen"));
    // Only the first name can be the folder. It is erased after that, or it would be measured as a
    // screen.
    if (!names.empty() && names[0].ends_with('/'))
    {
        Stopwatch::pictures = names[0];
        names.erase(names.begin());
    }
    // "all" counts only when it stands alone; beside other names it is taken for a screen.
    if (names == std::vector<std::string>{"all"})
        names = AllScreens();
    if (names.empty())
        MeasurePlaythrough(width, height);
    // A word that reads as a number above 0 is a level, so "12" is level 12, and "MapHos4" goes on
    // as a screen. The `, true` gives Apart the bool that it returns; nobody uses it.
    for (const std::string& name : names)
        if (const int level = Numbers::ParseInt(name).value_or(0); level > 0)
            MeasureLevel(width, height, level);
        else
            LevelPlayer::Apart<bool>([&] { return MeasureScreen(width, height, name), true; });
    return 0;
}

int CheckTranslations(Arguments& words)
{
    ScreenTexts texts;
    // A size is expected only when the first word is a number; otherwise the window of ScreenTexts
    // stays.
    if (words.IsNumber())
        texts.window = TakeWindow(words);
    while (!words.IsEmpty())
    {
        // The words may come in any order: a slash at the end marks the folder, a name found among
        // the shipped texts is a language, and whatever remains is taken for a screen.
        const std::string word = words.TakeText("language, screen or folder");
        if (word.ends_with('/'))
            texts.pictures = word;
        else
            (std::filesystem::exists(Files::ShippedFolder() / "Texts" / word) ? texts.languages : texts.screens)
                .push_back(word);
    }
    return texts.Check() == 0 ? 0 : 1;
}

// What it can do. One that has no name is meant when only levels are given.
struct Way
{
    // The first three are what Help prints; `name` is also the word that Run looks for.
    const char *name, *usage, *says;
    int (*go)(Arguments& words);
};
// Help prints them in this order. A new task needs only its function and an entry here.
constexpr Way kWays[] = {
    {"", "FIRST [LAST]", "plays levels with several seeds, by each kind of player", PlayLevels},
    {"--hospital", "NUMBER [games NUMBER] [seed FIRST] [lines]",
     "the same for a whole hospital, with the upgrades that can be paid for by then: 8 games with seeds from 1 on, "
     "unless it says otherwise; `lines` is for programs",
     PlayHospital},
    {"--life",
     "[attentive | slow] [back] [adverts] [hard] [killed] [deaf] [careless] [brief] [open | devices] [server] "
     "[published] [seed NUMBER] [LAST]",
     "plays the whole game from a fresh install, by taps, and prints its economy; fails when somebody is stuck, when "
     "nothing answers for a while, when a reward comes twice or never, and when a lesson, a season or an offer that "
     "is due doesn't come. `back` uses the phone's key, `adverts` watches them, `hard` takes the hardest step, "
     "`killed` ends the game at random moments, `deaf` taps beside the lessons, `careless` also taps everything "
     "twice, at 12 frames a second, `brief` wins one level a day and ends the game before he is back on the map, "
     "`open` never closes it, lets it sleep for hours on any screen, and compares the mornings with those of a game "
     "that is started then, `server` plays with the game server of tools/server, `devices` by turns on two with one "
     "account, `published` for a year in which everything that can come from a server is exchanged over and over, "
     "also while he looks at it",
     LiveThrough},
    {"--beginners", "[slow] [alone] [COUNT [LEVEL]]",
     "newcomers who tap only what the nurse and the hint hand point at, 24 up to level 16 unless it says otherwise; "
     "fails when somebody doesn't get there, or loses a level more than five times. `slow` needs 2.5 seconds for each "
     "tap, `alone` sees by himself what is to be done",
     PlayFirstLevels},
    {"--career", "LAST [casual | slow]", "what each level pays, what that buys, and how hard the level is without",
     MakeCareer},
    {"--shot", "LEVEL SECOND FILE [COUNT APART] [--upgrades NUMBER] [--order NUMBER]",
     "pictures of a level; `--order` lets all patients want the same", Shoot},
    {"--newcomer", "SECONDS FILE [WIDTH HEIGHT] [between]", "films somebody's first minutes", ShowNewcomer},
    {"--days", "FIRST LAST FILE [WIDTH HEIGHT]",
     "what comes up on his first days, and after which tap, with pictures; each goes on from the save of the one "
     "before",
     ShowDays},
    {"--lessons", "HOSPITAL FILE [WIDTH HEIGHT]", "a picture of each step of its tutorials", ShowLessons},
    {"--texts", "[WIDTH HEIGHT] [FOLDER/] [LANGUAGE…] [SCREEN…]",
     "opens every popup, the map and a level in each language, and tells which texts fit worse than the English ones; "
     "the folder gets a picture of each",
     CheckTranslations},
    {"--taps", "LEVEL", "what the attentive player taps, as a file of taps", PrintTaps},
    {"--play", "FILE", "plays such a file", PlayTaps},
    {"--measure", "WIDTH HEIGHT [FOLDER/] [LEVEL or SCREEN… | all]",
     "how long frames take: from the loading scene through two levels, in a level, or in popups and maps with all "
     "decorations (\"MapHos4\") as they open, rest, are dragged and close; the folder gets a picture of each part",
     Measure},
};

int Help()
{
    // The blank belongs to the name, so the entry without one prints "levels FIRST [LAST]" with a
    // single blank.
    for (const Way& way : kWays)
        std::printf("levels %s%s%s\n    %s\n", way.name, *way.name ? " " : "", way.usage, way.says);
    return 0;
}

int Run(Arguments words)
{
    if (words.IsEmpty() || words.TakeWord("--help"))
        return Help();
    // Stops at the first name that was given, so one task is chosen at most. Without any, the
    // words are read as levels.
    const auto way = std::ranges::find_if(kWays, [&](const Way& one) { return words.TakeWord(one.name); });
    return way == std::end(kWays) ? PlayLevels(words) : way->go(words);
}
}

int main(int count, char** arguments)
{
    // Has to be set before Run, since the tasks below make their games from it.
    TestGame::game = Wardvale();
    Log::PrintFrom(LogLevel::Warning);
    try
    {
        return Run(Arguments({arguments + 1, arguments + count}));
    }
    catch (const std::exception& error)
    {
        std::fprintf(stderr, "%s\n", error.what());
        return 2;
    }
}
