#pragma once

#include "foundation/GameRewardItem.h"
#include "ui/Image.h"
#include "ui/Label.h"

class ColorLineFlyBoost;

// A reward in a popup: its picture and how much of it.
class ItemReward final : public Component
{
public:
    REWARD_TYPE typeBoost = REWARD_TYPE::NONE; // before the first frame
    Ref<Image> imgBoost;
    Ref<Label> numberBoost;
    Ref<GameObject> iconInfBoost; // marks boosters that last for a time
    Ref<ColorLineFlyBoost> colorLineFly;

    // One from a template that has such a component.
    static Ref<ItemReward> Create(const TemplateName& model, Ref<GameObject> parent, const GameRewardItem& reward);

    void OnFirstFrame() override;

    void SetTextReward(REWARD_TYPE type, int quantity);
    void SetNumberBoost(const std::string& text) { numberBoost->Text(text); }
};
FIELDS(ItemReward, typeBoost, imgBoost, numberBoost, iconInfBoost, colorLineFly)
