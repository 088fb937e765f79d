#include "store/PackReward.h"

#include "foundation/GameUtils.h"

void PackReward::Show(const GameRewardItem& reward)
{
    icon->Sprite(GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::SMALL, reward.quantity));
    const bool isCounted = reward.type != REWARD_TYPE::NO_ADS;
    quantity->Text(isCounted ? GameUtils::GetRewardQuantityFormat(reward.type, reward.quantity) : "");
}

void PackReward::ShowDoubled(const GameRewardItem& once, const GameRewardItem& twice)
{
    Show(twice);
    if (!before)
        return;
    before->Text(GameUtils::GetRewardQuantityFormat(once.type, once.quantity));
    before->Object()->Active(true);
}

bool PackReward::IsCurrency(REWARD_TYPE type)
{
    return type == REWARD_TYPE::COIN || type == REWARD_TYPE::GEM || type == REWARD_TYPE::INFINITY_HEART;
}
