#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/REWARD_SIZE.h"

// How rewards look: their pictures and the text below.
class RewardPictures
{
public:
    // The id says which outfit part, avatar or frame it is. Empty where there is no such picture.
    static SpriteName GetRewardIcon(REWARD_TYPE rewardType, REWARD_SIZE rewardSize, int id = 0);
    static SpriteName GetRewardIconLock(REWARD_TYPE rewardType, REWARD_SIZE rewardSize);

    // Those of number 1 where the id has none.
    static SpriteName GetAvatarIcon(int id);
    static SpriteName GetFrameIcon(int id);

    static std::string GetRewardQuantityFormat(REWARD_TYPE rewardType, int quantity); // "250", "x3", "1.5h"
};
