#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// One level of the season with its two rewards.
struct SSPRewardData
{
    int Level = 0, Point = 0;
    std::vector<int> Gold_id_reward, Gold_reward, Free_id_reward, Free_reward;
    int AdsConfig = 0; // not 0: the free reward again for an advert
    int BuyLevel = 0;  // not 0: levels can be bought here

    std::vector<GameRewardItem> GoldRewards, FreeRewards; // built from the lists

    // A single reward of type 0 stands for none.
    static bool HasAny(const std::vector<GameRewardItem>& rewards)
    {
        return !rewards.empty() && (rewards.size() > 1 || rewards[0].type != REWARD_TYPE::NONE);
    }

    void Complete()
    {
        GoldRewards = RewardsOf(Gold_id_reward, Gold_reward);
        FreeRewards = RewardsOf(Free_id_reward, Free_reward);
    }
};
FIELDS(SSPRewardData, Level, Point, Gold_id_reward, Gold_reward, Free_id_reward, Free_reward, AdsConfig, BuyLevel)

// The reward track of the running season.
struct TableSeasonPassReward
{
    static inline std::string TABLE_NAME = "SeasonPass_reward"; // the season adds "T" and its number

    std::vector<SSPRewardData> datas; // in the order of the file

    static TableSeasonPassReward LoadLocalCfg();
};
