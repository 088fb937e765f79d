#include "store/InforBoost.h"

#include "foundation/GameUtils.h"

void InforBoost::SetData(const BoostItemData& row)
{
    imgBoost->Sprite(GameUtils::GetRewardIcon(static_cast<REWARD_TYPE>(row.ID_Reward), REWARD_SIZE::LARGE));
    txtNameBoost->Term("Boost/" + row.I2_name);
    txtContent->Term("Boost/" + row.I2_infor);
}
