#pragma once

#include "core/Geometry.h"
#include "foundation/GameRewardItem.h"
#include "foundation/SingletonPersistent.h"

#include <array>

// Shows what the player gets: effects at a place, things on their way, rewards that fly to the top bar.
// Its object is a canvas over everything; what flies is put on it, so flying templates are pictures of the interface.
class EffectController final : public SingletonPersistent<EffectController>
{
public:
    using Callback = std::function<void()>;

    std::vector<TemplateName> EffectInit; // picked by number

    void InsEffect(const TemplateName& Eff, Vec2 position, int xAngle, float timeDestroy, Ref<GameObject> parent);

    // Copies of a template fly on an arc to the end; the callback runs at the first arrival.
    void MoveObject(const TemplateName& obj, Vec2 spawnPos, Vec2 endPos, int number, float duration, float delay,
                    Callback action);
    void MoveObjectFly(const TemplateName& obj, Vec2 spawnPos, Vec2 endPos, int number, float duration, float delay,
                       Callback action);
    void MoveObjectGameWin(const TemplateName& obj, Vec2 spawnPos, Vec2 endPos, int number, float duration, float delay,
                           Callback action);
    // The object itself flies, and is gone afterwards.
    void FlyObject(Ref<GameObject> obj, Vec2 spawnPos, Vec2 endPos, float duration, float delay, Callback action);

    // Icons of a reward fly to its counter in the top bar, or to a place.
    void IncreaseCurrency(Vec2 spawnPos, REWARD_TYPE type, int value, Callback action, float duration = 0, int id = 0);
    void CollectRewards(REWARD_TYPE type, Vec2 spawnPos, Vec2 endPos, Callback action, bool raiseEvent = false,
                        int value = 5);

    void EndFlights(); // without their callbacks

    Vec2 GetEndPosition(REWARD_TYPE type) const;
    Vec2 GetSize(REWARD_TYPE type) const;
    std::array<Color, 2> GetColor(REWARD_TYPE type) const; // a strong one and a light one

private:
    static Routine MoveParabolDuration(Ref<GameObject> mover, Vec2 start, Vec2 end, float duration, Callback action,
                                       float timeDelay);
    static void FlyIcons(REWARD_TYPE type, int id, Vec2 start, Vec2 target, Callback action);
};
FIELDS(EffectController, EffectInit)
