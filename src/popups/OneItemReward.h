#pragma once

#include "core/GameObject.h"
#include "foundation/GameRewardItem.h"
#include "ui/Label.h"

// A reward's icon that flies to its counter by itself, and is gone once it is there.
class OneItemReward final : public Component
{
public:
    using Callback = std::function<void()>;

    std::vector<Ref<GameObject>> particleSystemAdd; // switched on for the way
    Ref<Label> txtNumber;

    // isAddReward lets the counters follow when it lands.
    void SetupToFly(const GameRewardItem& rewardItem, Ref<GameObject> endPoint, float timeDuration, Callback onShow,
                    Callback onHide, bool isAddReward, bool activeText);

private:
    Routine Fly(Vec2 end, Callback onHide, bool isAddReward);
};
FIELDS(OneItemReward, particleSystemAdd, txtNumber)
