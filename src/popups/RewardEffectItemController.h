#pragma once

#include "foundation/GameRewardItem.h"
#include "popups/ColorLineFlyBoost.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"
#include "ui/Image.h"
#include "ui/Label.h"

// One of the rewards that come out of a box: flies to its place, then shows how much of it there is.
class RewardEffectItemController final : public Component
{
public:
    REWARD_TYPE rewardType = REWARD_TYPE::NONE;
    int idRewardspecial = 0; // which one, where the reward is a thing and no amount
    Ref<CanvasGroup> canvasGroup;
    Ref<Label> txtQuantity;
    Ref<Image> imgReward;
    Ref<ColorLineFlyBoost> colorLine;

    void OnEnable() override;

    void SetUIIAPReward(const GameRewardItem& reward);
    void SetRewardType(const GameRewardItem& reward);
    void SetIAPRewardState(float delay, Vec2 position, bool isShowTxt); // isShowTxt keeps the amount hidden
    void SetClaimState();

private:
    void FlyIn(Vec2 position, bool hidesText);
    void ShowImageAnew(); // its trail begins again
};
FIELDS(RewardEffectItemController, rewardType, idRewardspecial, canvasGroup, txtQuantity, imgReward, colorLine)
