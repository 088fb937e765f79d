#pragma once

#include "foundation/GameRewardItem.h"
#include "ui/Image.h"
#include "ui/Label.h"

// One of the things that are in a pack.
class PackReward final : public Component
{
public:
    Ref<Image> icon;
    Ref<Label> quantity;
    Ref<Label> before; // the amount before it was doubled; not everywhere

    void Show(const GameRewardItem& reward);
    void ShowDoubled(const GameRewardItem& once, const GameRewardItem& twice);

    static bool IsCurrency(REWARD_TYPE type); // coins, gems and unlimited lives stand apart from the rest
};
FIELDS(PackReward, icon, quantity, before)
