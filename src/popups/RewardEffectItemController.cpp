/*
 * Brings one reward onto the screen in two steps. SetUIIAPReward fills in picture, colour and
 * amount but leaves the picture shrunk to nothing; SetIAPRewardState then lets it fly in after a
 * delay and may reveal the amount at the end. SetClaimState restarts the picture and hides the
 * amount.
 */
#include "popups/RewardEffectItemController.h"

#include "foundation/GameRewards.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "popups/UIController.h"

void RewardEffectItemController::OnEnable()
{
    // Read at this moment only; a later change of UIController's order isn't followed until the
    // object is enabled again.
    Get<Canvas>()->Order(UIController::m_OrderInLayer + 1);
    txtQuantity->Object()->Active(false);
}

void RewardEffectItemController::SetUIIAPReward(const GameRewardItem& reward)
{
    Object()->Scale(1);
    canvasGroup->Alpha(1);
    SetRewardType(reward);
    // Stays invisible until FlyIn lets it grow.
    imgReward->Object()->Scale(0);
    Object()->Active(true);
    // For such types the quantity is the id: 7 means thing number 7, not seven of them.
    idRewardspecial = GameRewards::HoldsAnId(reward.type) ? reward.quantity : 0;
    txtQuantity->Text(GameUtils::GetRewardQuantityFormat(reward.type, reward.quantity));
}

void RewardEffectItemController::SetRewardType(const GameRewardItem& reward)
{
    rewardType = reward.type;
    imgReward->Sprite(GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::LARGE, reward.quantity));
    colorLine->SetColor(reward.type);
}

void RewardEffectItemController::SetIAPRewardState(float delay, Vec2 position, bool isShowTxt)
{
    MonoExtensions::InvokeSafe(
        Ref<Component>(this), [this, position, isShowTxt] { FlyIn(position, isShowTxt); }, delay);
}

void RewardEffectItemController::FlyIn(Vec2 position, bool hidesText)
{
    constexpr float kSeconds = 1, kSize = 140;
    const auto picture = imgReward->Object();
    picture->Size({kSize, kSize});
    picture->Scale(0);
    picture->Position(position);
    // Comes after the placing, so that the trail starts at the new position and not where the
    // picture was before.
    ShowImageAnew();
    // The target is the picture's local zero, its resting place within the item; OutBack
    // overshoots it a little before settling.
    SlideToLocal(picture, {}, kSeconds).Curve(Ease::OutBack);
    ScaleTo(picture, 1, kSeconds)
        .Curve(Ease::OutBack)
        .OnEnd(Bound(this, [this, hidesText] { txtQuantity->Object()->Active(!hidesText); }));
}

void RewardEffectItemController::ShowImageAnew()
{
    imgReward->Object()->Active(false);
    imgReward->Object()->Active(true);
}

void RewardEffectItemController::SetClaimState()
{
    ShowImageAnew();
    txtQuantity->Object()->Active(false);
}
