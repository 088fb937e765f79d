#include "map/MapChain.h"

#include "core/Callbacks.h"
#include "core/Routine.h"
#include "foundation/GameSetting.h"
#include "foundation/SavedValue.h"
#include "map/MapController.h"

#include <array>

namespace
{
constexpr int kSteps = static_cast<int>(MapStep::Count);
constexpr int kMostAtOnce = 1;            // that nobody has asked for, on one visit; what is urgent comes all the same
constexpr int kNobody = -1;               // has his turn
constexpr SavedInt kTurn{"MapChainTurn"}; // whose it is on the next visit; he may play one level a day

struct Entry
{
    MapChain::Step run;
    std::function<MapTurn()> turn;
    bool isOut = false;

    bool TakesPart() const { return run && !isOut; }
};
std::array<Entry, kSteps> steps{};

// In hospital 4 a new kind of doctor and one more doctor may come with the same level.
bool IsOfThisHospital(int step)
{
    const bool fourth = GameSetting::IDHospital() == 4;
    switch (static_cast<MapStep>(step))
    {
    case MapStep::CheckShowChooseDoctor:
        return !fourth;
    case MapStep::CheckShowChooseDoctor1Hos4:
    case MapStep::CheckShowChooseDoctor2Hos4:
        return fourth;
    default:
        return true;
    }
}

// What he has opened between two steps comes first, and so does what he builds.
bool PlayerIsBusy()
{
    return !MapController::IsLeft() && !MapController::IsFree();
}

Routine GoOnAfter(std::function<bool()> isOpen, MapChain::Next next)
{
    while (isOpen())
        co_await NextFrame{};
    next();
}
}

void MapChain::Fill(MapStep step, Step run, MapTurn turn)
{
    Fill(step, std::move(run), [turn] { return turn; });
}

void MapChain::Fill(MapStep step, Step run, std::function<MapTurn()> turn)
{
    steps.at(static_cast<std::size_t>(step)) = {std::move(run), std::move(turn)};
}

void MapChain::Only(const std::vector<MapStep>& invited)
{
    for (int step = 0; step < kSteps; ++step)
        steps.at(static_cast<std::size_t>(step)).isOut = std::ranges::count(invited, static_cast<MapStep>(step)) == 0;
}

MapChain::Steps MapChain::Presented()
{
    Steps presented;
    for (std::size_t step = 0; step < steps.size(); ++step)
        presented[step] = steps[step].TakesPart() && steps[step].turn() == MapTurn::Presents;
    return presented;
}

bool MapChain::HasNews()
{
    const Steps before = std::exchange(presented, Presented());
    return (presented & ~before).any();
}

void MapChain::Start(Ref<Component> driver)
{
    owner = driver;
    presented = Presented();
    shown = static_cast<int>(presented.count());
    first = kTurn() % kSteps;
    waiting = kSteps;
    GoOn(0);
}

// What had to wait last time isn't kept waiting by those before it again.
bool MapChain::Waits(int step)
{
    if (steps.at(static_cast<std::size_t>(step)).turn() != MapTurn::Waits)
        return false;
    if (shown >= kMostAtOnce && step >= first && step < waiting)
        kTurn(waiting = step);
    return shown >= kMostAtOnce || step < first;
}

void MapChain::GoOn(int from)
{
    if (MapController::IsLeft()) // what is left over comes on the next visit
    {
        running = kNobody;
        return;
    }
    if (from > 0 && PlayerIsBusy())
    {
        running = kNobody;
        owner->StartRoutine(GoOnAfter(PlayerIsBusy, [this, from] { GoOn(from); }));
        return;
    }
    for (int step = from; step < kSteps; ++step)
    {
        const Entry& entry = steps.at(static_cast<std::size_t>(step));
        if (!entry.TakesPart() || !IsOfThisHospital(step) || Waits(step))
            continue;
        running = step;
        const auto next = [this, owner = owner, step]
        {
            if (owner && running == step)
                GoOn(step + 1);
        };
        const MapTurn turn = entry.turn();
        const bool shows = entry.run(next);
        if (shows && running == step && turn != MapTurn::Aside)
            ++shown;
        if (shows && running == step && turn == MapTurn::Waits)
            kTurn(step + 1); // the game may end while it shows
        if (shows || running != step)
            return;
    }
    running = kSteps;
    kTurn(waiting % kSteps);
}

bool MapChain::WaitWhile(bool (*isOpen)(), const Next& next)
{
    if (!isOpen())
        return false;
    MapController::Instance->StartRoutine(GoOnAfter(isOpen, next));
    return true;
}
