#pragma once

#include "HomeVisit.h"
#include "LevelPlayer.h"

#include <optional>

// What kind of somebody plays.
struct Habits
{
    bool listens = true; // to the nurse; otherwise he taps beside what she says
    PlayManner plays = kAttentive;
    bool usesBack = false;       // the phone's key, in place of crosses and at odd moments
    bool watchesAdverts = false; // that bring something
    bool likesItHard = false;    // and takes the highest step of each level
    bool isHasty = false;        // and goes on without a look at the map now and then
    bool isCareless = false;     // taps twice where one tap is meant, on a slow device
};

// Somebody who has just installed the game. He taps where a hand points, and otherwise what leads on.
class Newcomer
{
public:
    Newcomer(TestGame& game, const Habits& habits) : game(game), habits(habits), visit(game) {}

    void Start();                               // the game, up to its first map
    bool ReachLevel(int level, double seconds); // false when he is stuck or loses too often

    void ActOnce();

private:
    bool IsHasty() const;
    void PlayOn();
    bool LiesOver();
    bool Answer(); // a tutorial's step that shows
    bool WatchAdvert();
    bool BeginLevel(); // from the popup before it
    bool TryAgain();
    bool LeadOn();
    bool Leave(); // what lies over everything else
    bool TapAny(std::initializer_list<const char*> names);

    TestGame& game;
    const Habits habits;
    HomeVisit visit;
    Ref<GameObject> seen;             // the popup that he has looked at
    std::optional<LevelPlayer> hands; // in the level that runs
    int acts = 0, refusals = 0;       // to do what the nurse says, running
    int losses = 0;                   // of the level that comes next
    int helpedFor = 0;                // of them, with a booster
};
