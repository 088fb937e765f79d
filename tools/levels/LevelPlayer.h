#pragma once

#include "app/TestGame.h"

#include <functional>
#include <string>

class Outlook;

// How a level ended.
struct LevelResult
{
    bool won = false, ended = false;
    double seconds = 0; // of play
    double idle = 0;    // of these, without anything to tap
    double bored = 0;   // of these, with a nurse who has nothing to do either
    int served = 0, lost = 0, coins = 0;
    int score = 0, goal = 0;

    bool operator==(const LevelResult&) const = default;
};

// How somebody plays: seconds from one tap to the next, and after how many taps he looks away for how long.
struct PlayManner
{
    double tap = 0.7;
    int lookAwayAfter = 0; // 0 is never
    double lookAway = 0;
    int takesHelp = 0;        // how often in a level that is about to be lost, if he can pay for it
    int step = 1;             // of each level's three goals, where he doesn't choose it on a popup
    bool followsHand = false; // and taps nothing but what the hint hand points at
};
// Casual ones tap 36 times a minute, slow ones 26 times.
constexpr PlayManner kAttentive{}, kCasual{.tap = 1, .lookAwayAfter = 6, .lookAway = 4};
constexpr PlayManner kSlow{.tap = 1.3, .lookAwayAfter = 5, .lookAway = 5};
constexpr PlayManner kBeginner{.tap = 2.5};
constexpr PlayManner kLazy{.tap = 1.5, .lookAwayAfter = 3, .lookAway = 12};

// The players for whom levels are made: each at the step that is his, and one who shall lose.
struct Player
{
    const char* name;
    PlayManner manner;

    static constexpr PlayManner At(int step, PlayManner manner)
    {
        manner.step = step;
        return manner;
    }
};
constexpr Player kPlayers[] = {{"attentive", Player::At(3, kAttentive)},
                               {"casual", Player::At(2, kCasual)},
                               {"slow", Player::At(1, kSlow)},
                               {"lazy", kLazy}};

// Plays a level by itself. It sees what a person sees, and does nothing but tap, one thing at a time.
class LevelPlayer
{
public:
    LevelPlayer(TestGame& game, PlayManner manner) : game(game), manner(manner) {}

    // Opens the level and plays it to its end, or for so many seconds.
    LevelResult Play(int level, double seconds = 600);
    LevelResult GoOn(double seconds = 600); // with the one that runs

    // The same with a game of its own. Much of a game's state is kept in statics, so each needs its own process.
    static LevelResult PlayApart(int level, int seed, PlayManner manner);
    template <class Result>
    static Result Apart(const std::function<Result()>& play) // throws when that process ends too early
    {
        static_assert(std::is_trivially_copyable_v<Result>);
        Result result;
        Apart([&] { result = play(); }, &result, sizeof result);
        return result;
    }

    static void Open(TestGame& game, int level); // ready for the first tap
    static void LetAllWish(int order);           // in the level that is open; 0 changes nothing
    static LevelResult Result();
    bool AnswerHelp();                  // where it is offered for a level that is about to be lost; false elsewhere
    static bool GiveUp(TestGame& game); // the same, and never takes it

    // Everything that was tapped so far, as a file of taps.
    const std::string& Taps() const { return taps; }

private:
    static void Apart(const std::function<void()>& play, void* result, std::size_t size);

    bool TakeHelp();
    bool ActOnce(); // false when there is nothing to do
    bool FollowHand();
    bool SendSomebodyOn();
    bool CallDoctor();
    bool SendToMachine();
    bool FeedInhaler(const Outlook& outlook);
    bool EndWeather(const Outlook& outlook);
    bool Serve(const Outlook& outlook);
    bool TakeSample(const Outlook& outlook);
    bool FeedLaboratory(const Outlook& outlook);
    bool ReturnTube(const Outlook& outlook);
    bool FillVending(const Outlook& outlook);
    bool MakeBed(const Outlook& outlook);
    bool EmptyTray(const Outlook& outlook);
    bool Tap(const std::string& name);

    TestGame& game;
    const PlayManner manner;
    double start = 0, lastTap = 0;
    int tapped = 0, helped = 0;
    double idle = 0, bored = 0;
    std::string taps;
};
