#include "map/MapChain.h"

#include "core/Callbacks.h"
#include "core/Routine.h"
#include "foundation/GameSetting.h"
#include "map/MapController.h"

#include <array>

namespace
{
constexpr int kSteps = static_cast<int>(MapStep::Count);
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
    GoOn(0);
}

void MapChain::GoOn(int from)
{
    for (int step = from; step < kSteps; ++step)
    {
        const Step& run = steps.at(static_cast<std::size_t>(step));
        if (!run || !IsOfThisHospital(step))
            continue;
        running = step;
        const auto next = [this, owner = owner, step]
        {
            if (owner && running == step)
                GoOn(step + 1);
        };
        if (run(next) || running != step)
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
