#include "ui/Decision.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "ui/TouchFinder.h"

namespace
{
constexpr double kStill = 0.25;  // seconds; what has moved under a finger since it set out isn't what it wants
constexpr float kTremble = 0.5f; // units by which a list that comes to rest may still move
constexpr double kFlurry = 0.25; // seconds between taps that belong together
constexpr double kLongest = 1;   // seconds of a flurry; who goes on after that means it
constexpr float kSlip = 24;      // pixels by which the second tap may miss the first one's button

struct Tap
{
    double time = -1; // of the game
    Vec2 at;          // on the screen
    Ref<GameObject> button;

    bool IsOn(const GameObject& other) const
    {
        return (button && &*button == &other) || TouchFinder::Holds(other, at, kSlip);
    }
};
Tap last, answered; // the second one did something

bool IsOver(double time, double span)
{
    const double past = Clocks::Game() - time;
    return past < 0 || past >= span; // another game begins its time anew
}
}

void Decision::OnEnable()
{
    all.push_back(this);
    shown = moved = Clocks::Game();
}

bool Decision::CanBeMade() const
{
    const auto isOver = [this](const Tap& tap, double span) { return IsOver(tap.time, span) || !tap.IsOn(*Object()); };
    return IsOver(shown, kMoment) && IsOver(moved, kStill) && isOver(answered, kMoment) &&
           (isOver(last, kFlurry) || isOver(answered, kLongest));
}

void Decision::CountTap(Ref<GameObject> button, bool isAnswered)
{
    last = {Clocks::Game(), Input::Pointer(), button};
    if (isAnswered)
        answered = last;
}

void Decision::LookAtAll()
{
    for (Decision* const decision : all)
    {
        const Vec2 now = decision->Object()->Position();
        if (Distance(now, decision->place) < kTremble)
            continue;
        decision->place = now;
        decision->moved = Clocks::Game();
    }
}
