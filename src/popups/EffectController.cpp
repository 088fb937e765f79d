/*
 * Sends things and reward icons to their targets in two ways. MoveObject and FlyObject start a
 * routine for each object, which follows a FlightArc frame by frame. IncreaseCurrency and
 * CollectRewards instead pack icon, size, colours and callback into a RewardFlight for
 * AnimationController, which must exist by then. Target and size come from the top bar where there
 * is one, and EndFlights has to stop both ways.
 */
#include "popups/EffectController.h"

#include "core/Clocks.h"
#include "foundation/GameUtils.h"
#include "foundation/REWARD_SIZE.h"
#include "map/TopbarMapController.h" // upwards: rewards fly to it
#include "popups/AnimationController.h"
#include "popups/FlightArc.h"
#include "scene/Templates.h"

namespace
{
constexpr Color Hex(int rgb)
{
    // Splits red, green and blue into parts from 0 to 1: 0xFDD121 gives 253, 209 and 33, each
    // divided by 255.
    return {static_cast<float>(rgb >> 16) / 255, static_cast<float>(rgb >> 8 & 255) / 255,
            static_cast<float>(rgb & 255) / 255};
}

bool IsHeart(REWARD_TYPE type)
{
    return type == REWARD_TYPE::HEART || type == REWARD_TYPE::INFINITY_HEART;
}

// Where a reward lands in the top bar: everything without a counter goes into the box.
Ref<GameObject> LandingPlace(REWARD_TYPE type)
{
    const auto bar = TopbarMapController::Instance;
    if (!bar)
        return {};
    return type == REWARD_TYPE::COIN  ? bar->transformCoin
           : type == REWARD_TYPE::GEM ? bar->transformGem
           : IsHeart(type)            ? bar->transformHeart
                                      : bar->objbox;
}

// Runs at the first call only.
EffectController::Callback Once(EffectController::Callback action)
{
    // Copies of the returned function share this one pointer, so a call through one of them uses
    // up the action for the others too.
    const auto left = std::make_shared<EffectController::Callback>(std::move(action));
    return [left]
    {
        if (const auto call = std::exchange(*left, nullptr))
            call();
    };
}
}

void EffectController::InsEffect(const TemplateName& Eff, Vec2 position, int, float timeDestroy, Ref<GameObject> parent)
{
    const auto effect = Templates::Create(Eff.name, parent);
    if (!effect)
        return;
    effect->Position(position);
    effect->DestroyAfter(static_cast<double>(timeDestroy));
}

// The arguments are taken by value because the routine goes on after its caller has returned.
Routine EffectController::MoveParabolDuration(Ref<GameObject> mover, Vec2 start, Vec2 end, float duration,
                                              Callback action, float timeDelay)
{
    if (timeDelay > 0)
        co_await Seconds{static_cast<double>(timeDelay)};
    const FlightArc arc(start, end);
    // The step is added after the wait, so it uses the time of the new frame. The object is tested
    // again each time, as it can be destroyed on its way.
    for (float progress = 0; mover && progress < 1; progress = FlightArc::Next(progress, Clocks::FrameTime(), duration))
    {
        mover->Position(arc.At(progress));
        co_await EndOfFrame{};
    }
    if (!mover)
        co_return;
    // The loop leaves without showing a progress of 1 or more, so the end is set here. The object
    // is destroyed before the callback runs.
    mover->Position(end);
    mover->Destroy();
    if (action)
        action();
}

void EffectController::MoveObject(const TemplateName& obj, Vec2 spawnPos, Vec2 endPos, int number, float duration,
                                  float delay, Callback action)
{
    // One wrapper serves all the copies: with five of them, the first to land runs the action and
    // the other four do nothing. If no copy is created, the action doesn't run.
    const Callback once = Once(std::move(action));
    for (int i = 0; i < number; ++i)
        if (const auto copy = Templates::Create(obj.name, Object()))
        {
            copy->Position(spawnPos);
            StartRoutine(MoveParabolDuration(copy, spawnPos, endPos, duration, once, delay));
        }
}

void EffectController::MoveObjectFly(const TemplateName& obj, Vec2 spawnPos, Vec2 endPos, int, float duration,
                                     float delay, Callback action)
{
    // The number is ignored; a single copy flies.
    MoveObject(obj, spawnPos, endPos, 1, duration, delay, std::move(action));
}

void EffectController::MoveObjectGameWin(const TemplateName& obj, Vec2 spawnPos, Vec2 endPos, int number,
                                         float duration, float delay, Callback action)
{
    MoveObject(obj, spawnPos, endPos, number, duration, delay, std::move(action));
}

void EffectController::FlyObject(Ref<GameObject> obj, Vec2, Vec2 endPos, float duration, float delay, Callback action)
{
    // The flight starts where the object is now, not at the given spawn position. The object must
    // exist here, since its position is read before the routine can test it.
    StartRoutine(MoveParabolDuration(obj, obj->Position(), endPos, duration, std::move(action), delay));
}

void EffectController::FlyIcons(REWARD_TYPE type, int id, Vec2 start, Vec2 target, Callback action)
{
    // Coins and gems use another kind of flight than the rest. The amount of the reward isn't
    // passed on in either case; the value is 1.
    const bool several = type == REWARD_TYPE::COIN || type == REWARD_TYPE::GEM;
    const RewardFlight flight{GameUtils::GetRewardIcon(type, REWARD_SIZE::SMALL, id),
                              Instance->GetSize(type),
                              Instance->GetColor(type),
                              start,
                              target,
                              std::move(action)};
    AnimationController::Instance->Move(
        flight, several ? GiftMoveType::Multi_Bezier_Double : GiftMoveType::Multi_Bezier_Numerous, 1);
}

void EffectController::IncreaseCurrency(Vec2 spawnPos, REWARD_TYPE type, int, Callback action, float, int id)
{
    FlyIcons(type, id, spawnPos, GetEndPosition(type), std::move(action));
}

void EffectController::CollectRewards(REWARD_TYPE type, Vec2 spawnPos, Vec2 endPos, Callback action, bool, int)
{
    FlyIcons(type, 0, spawnPos, endPos, std::move(action));
}

void EffectController::EndFlights()
{
    // The first call covers the icons, the second the copies made by MoveObject, which are
    // children of this object. Their routines then find the object gone and end before the
    // callback.
    AnimationController::Instance->moveControl->Forget();
    Object()->DestroyChildren();
}

Vec2 EffectController::GetEndPosition(REWARD_TYPE type) const
{
    const auto place = LandingPlace(type);
    // Without a top bar the target is 0 0.
    if (!place)
        return {};
    const auto bar = TopbarMapController::Instance;
    if (place == bar->objbox)
        place->Active(true); // until the bar is refreshed
    return place->Position();
}

Vec2 EffectController::GetSize(REWARD_TYPE type) const
{
    constexpr Vec2 kUsual{80, 80};
    const auto place = LandingPlace(type);
    const Vec2 size = place ? place->Size() : Vec2{};
    // Falls back to 80 by 80 without a top bar, and also where the landing place has no size of
    // its own.
    return size.Length() > 0 ? size : kUsual;
}

std::array<Color, 2> EffectController::GetColor(REWARD_TYPE type) const
{
    if (type == REWARD_TYPE::COIN || type == REWARD_TYPE::KEY)
        return {Hex(0xFDD121), Hex(0xFFF8DA)};
    if (type == REWARD_TYPE::GEM)
        return {Hex(0xFF2A7F), Hex(0xFFDCEA)};
    if (IsHeart(type))
        return {Hex(0xFF4EA0), Hex(0xFFDCEC)};
    return {Hex(0x07AADB), Hex(0x40B9DE)};
}
