/*
 * Sets up a reward's view in two steps. Create stores the type and writes the number at once,
 * while picture and trail follow in the first frame and are taken from typeBoost.
 */
#include "popups/ItemReward.h"

#include "foundation/GameRewards.h"
#include "foundation/GameUtils.h"
#include "popups/ColorLineFlyBoost.h"
#include "scene/Templates.h"

Ref<ItemReward> ItemReward::Create(const TemplateName& model, Ref<GameObject> parent, const GameRewardItem& reward)
{
    const auto item = Templates::Create(model.name, parent)->Get<ItemReward>();
    item->typeBoost = reward.type;
    item->SetTextReward(reward.type, reward.quantity);
    return item;
}

void ItemReward::OnFirstFrame()
{
    // Without an icon for the type, the template's own picture stays.
    if (const SpriteName icon = GameUtils::GetRewardIcon(typeBoost, REWARD_SIZE::LARGE))
        imgBoost->Sprite(icon);
    if (colorLineFly)
        colorLineFly->SetColor(typeBoost);
}

void ItemReward::SetTextReward(REWARD_TYPE type, int quantity)
{
    // These three types show no amount, so the label stays as the template has it.
    if (type == REWARD_TYPE::FASHION || type == REWARD_TYPE::AVATAR || type == REWARD_TYPE::FRAME)
        return;
    SetNumberBoost(GameUtils::GetRewardQuantityFormat(type, quantity));
    // A timed reward that isn't a booster gets no mark.
    if (iconInfBoost && GameRewards::BoosterOf(type) && GameRewards::IsTimed(type))
        iconInfBoost->Active(true);
}
