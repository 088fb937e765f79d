#include "map/MapChain.h"

#include "core/Callbacks.h"
#include "core/Routine.h"
#include "foundation/GameSetting.h"
#include "map/MapController.h"

#include <array>

namespace
{
constexpr int kSteps = static_cast<int>(MapStep::Count);
constexpr int kMostAtOnce = 1; // that nobody has asked for, on one visit; what is urgent comes all the same
constexpr int kNobody = -1;    // has his turn
std::array<MapChain::Step, kSteps> steps{};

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

// Nothing lies over the map for long, or the player has asked for it.
bool IsAside(int step)
{
    switch (static_cast<MapStep>(step))
    {
    case MapStep::CanShowPopupNavi:
    case MapStep::CanAutoShowGameWin:
    case MapStep::CanAutoCheckShowNewItem:
    case MapStep::CanAutoShowAchievementNoti:
        return true;
    default:
        return false;
    }
}

// It loses nothing when it comes on the next visit.
bool CanWait(int step)
{
    switch (static_cast<MapStep>(step))
    {
    case MapStep::CanAutoShowRate:
    case MapStep::CheckShowTutorialBuyBoost:
    case MapStep::CheckShowTutorialFashion:
    case MapStep::CheckShowTutorialSocial:
    case MapStep::CheckShowTutorialDraw:
    case MapStep::CanAutoShowSSPIntro:
    case MapStep::CanAutoShowSeasonPass:
    case MapStep::CanAutoShowFashionWeek:
    case MapStep::CanShowEventPopupEventRacing:
        return true;
    case MapStep::CanAutoShowRewardEmergencyRush:
        return !GameSetting::AutoEmergencyRush; // else he has just played for it
    default:
        return step == static_cast<int>(MapStep::CanAutoShowPiggyBank) ||
               (step >= static_cast<int>(MapStep::CanAutoShowNoAds) &&
                step <= static_cast<int>(MapStep::CanAutoLoginFacebook));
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

void MapChain::Fill(MapStep step, Step run)
{
    steps.at(static_cast<std::size_t>(step)) = std::move(run);
}

void MapChain::Start(Ref<Component> driver)
{
    owner = driver;
    shown = 0;
    first = std::exchange(waiting, kSteps) % kSteps;
    GoOn(0);
}

// What had to wait last time isn't kept waiting by those before it again.
bool MapChain::Waits(int step)
{
    if (!CanWait(step))
        return false;
    if (shown >= kMostAtOnce)
        waiting = std::min(waiting, step);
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
        const Step& run = steps.at(static_cast<std::size_t>(step));
        if (!run || !IsOfThisHospital(step) || Waits(step))
            continue;
        running = step;
        const auto next = [this, owner = owner, step]
        {
            if (owner && running == step)
                GoOn(step + 1);
        };
        const bool shows = run(next);
        if (shows && running == step && !IsAside(step))
            ++shown;
        if (shows || running != step)
            return;
    }
    running = kSteps;
}

bool MapChain::WaitWhile(bool (*isOpen)(), const Next& next)
{
    if (!isOpen())
        return false;
    MapController::Instance->StartRoutine(GoOnAfter(isOpen, next));
    return true;
}
