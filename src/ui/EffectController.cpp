/*
 * Reports effects as not built and lets the game go on as if they were over. Methods that take an
 * action pass it to Skip, which runs it before they return, so what waits for the end of a flight
 * still happens. Questions about places, sizes and colours get fixed answers.
 */
#include "ui/EffectController.h"

#include "foundation/NotBuilt.h"

void EffectController::Skip(const char* what, const Callback& action)
{
    NotBuilt(what);
    // The action is optional.
    if (action)
        action();
}

void EffectController::InsEffect(const TemplateName&, Vec2, int, float, Ref<GameObject>)
{
    NotBuilt("effects");
}

void EffectController::MoveObject(const TemplateName&, Vec2, Vec2, int, float, float, Callback action)
{
    Skip("flying objects", action);
}

void EffectController::MoveObjectFly(const TemplateName&, Vec2, Vec2, int, float, float, Callback action)
{
    Skip("flying objects", action);
}

void EffectController::MoveObjectGameWin(const TemplateName&, Vec2, Vec2, int, float, float, Callback action)
{
    Skip("flying objects", action);
}

void EffectController::FlyObject(Ref<GameObject> obj, Vec2, Vec2, float, float, Callback action)
{
    // The object goes before the action runs, as it would after a flight, so an action must not
    // count on it.
    obj->Destroy();
    Skip("flying objects", action);
}

void EffectController::IncreaseCurrency(Vec2, REWARD_TYPE, int, Callback action, float, int)
{
    Skip("flying rewards", action);
}

void EffectController::CollectRewards(REWARD_TYPE, Vec2, Vec2, Callback action, bool, int)
{
    Skip("flying rewards", action);
}

Vec2 EffectController::GetEndPosition(REWARD_TYPE) const
{
    NotBuilt("places of the top bar");
    return {};
}

Vec2 EffectController::GetSize(REWARD_TYPE) const
{
    NotBuilt("places of the top bar");
    return {80, 80};
}

std::array<Color, 2> EffectController::GetColor(REWARD_TYPE) const
{
    NotBuilt("colours of rewards");
    return {};
}
