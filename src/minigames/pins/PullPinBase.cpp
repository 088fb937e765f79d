#include "minigames/pins/PullPinBase.h"

#include "core/Random.h"
#include "foundation/GameSetting.h"
#include "minigames/PullPinGameController.h"
#include "minigames/pins/PullPinCrossbar.h"
#include "minigames/pins/PullPinItem.h"
#include "minigames/pins/PullPinMode.h"
#include "physics/Body.h"
#include "scene/Templates.h"

void PullPinBase::OnEnable()
{
    if (!Instance || Instance->Dying())
        Instance = Ref<PullPinBase>(this);
    const auto game = PullPinGameController::Instance;
    game->countItemReal = game->countItemFake = 0;
}

void PullPinBase::OnFirstFrame()
{
    _gp->Active(false);
    PullPinMode::Instance->HideOrder();
    StartRoutine(Intro());
    SetClick();
}

// --- what falls

Routine PullPinBase::InstItem()
{
    constexpr double kBetweenReal = 0.2, kBetweenFake = 0.01;
    const Until goesOn([] { return !PullPinGameController::Instance->isPause; });
    _gp->Active(true);
    for (int i = 0; i < GameSetting::PinNumReal + GameSetting::PinNumFake; ++i)
    {
        if (PullPinGameController::Instance->isPause)
            co_await goesOn;
        const bool isReal = i < GameSetting::PinNumReal;
        Drop(isReal);
        const double pause = isReal ? kBetweenReal : kBetweenFake;
        co_await Seconds{pause};
    }
}

void PullPinBase::Drop(bool isReal)
{
    const auto item = Templates::Create((isReal ? objReal : objFake).name, grItem)->Get<PullPinItem>();
    item->Object()->Position(isReal ? Random::Pick(spawnPosReal)->Position() : FreeSpot());
    item->Object()->Scale(isReal ? scaleReal : scaleFake);
    item->Show(Random::Pick(isReal ? _sprItemReal : _sprItemFake));
    lstAllItem.push_back(item);
}

// They come all at once: two at one place would throw each other out of it.
Vec2 PullPinBase::FreeSpot()
{
    if (free.empty())
        free = spawnPos;
    const auto spot = free.begin() + Random::Int(static_cast<int>(free.size()));
    const Vec2 place = (*spot)->Position();
    free.erase(spot);
    return place;
}

// --- what is still possible

bool PullPinBase::IsStill() const
{
    constexpr float kRolls = 0.14f; // units a second
    return std::ranges::none_of(Body::All(), [](const Body* body) { return body->Velocity().Length() > kRolls; });
}

bool PullPinBase::CanBeWon() const
{
    const auto counts = [](const Ref<PullPinItem>& item) { return item && item->MayCount(); };
    const auto holds = [](const Ref<PullPinCrossbar>& pin) { return !pin->isStart && pin->box2D->IsTouched(); };
    const int missing = GameSetting::PinGoal - PullPinGameController::Instance->countItemReal;
    return missing <= 0 || (std::ranges::count_if(lstAllItem, counts) >= missing && std::ranges::any_of(lstPin, holds));
}

// --- special rules

void PullPinBase::SetClick()
{
    constexpr int kLockedLevel = 10;
    const auto isOut = [this](std::size_t pin) { return lstPin.at(pin)->isStart; };
    if (GameSetting::PinMode == 1 && GameSetting::PinLevel == kLockedLevel && lstPin.size() > 3)
        lstPin[3]->isRun = !isOut(2);
    if (GameSetting::PlusSpeed == 1 && addSpeed && isOut(2) && isOut(1) && !isOut(0))
        addSpeed->Active(true);
}

void PullPinBase::Loadorder()
{
    PullPinMode::Instance->ShowOrder(_sprItemOrder.front());
}
