#pragma once

#include "data/BOOST_TYPE.h"
#include "foundation/GameRewardItem.h"
#include "foundation/TYPE_ECONOMY.h"

struct ConfigRewardData;

// Gives the player rewards of every kind.
class RewardGrants
{
public:
    // changeType and detail name the reason for the reports. With raiseEvents the counters on the screen follow at
    // once; without, whoever flies the reward to its counter raises the event, and unlimited lives wait for the top
    // bar.
    static void SaveGameRewardItem(const GameRewardItem& reward, const std::string& changeType, TYPE_ECONOMY type,
                                   const std::string& detail, bool raiseEvents);
    static void SaveGameRewardType(REWARD_TYPE rewardType, int quantity, const std::string& changeType,
                                   TYPE_ECONOMY type, const std::string& detail, bool raiseEvents);
    // Leaves out what has no quantity.
    static void SaveListGameRewardItem(const std::vector<GameRewardItem>& rewards, const std::string& changeType,
                                       TYPE_ECONOMY type, const std::string& detail, bool raiseEvents);

    // Clothes that the player has already become gems, as many as they cost. To be asked before anything is given.
    static std::vector<GameRewardItem> InPlaceOfOwned(const std::vector<GameRewardItem>& rewards);

    // Pictures and frames for the profile that the player was given, in that order.
    static std::vector<int> GetListUnlockedAvatar();
    static std::vector<int> GetListUnlockedFrame();
    static void SetListUnlockedAvatar(int idAvatar); // adds one
    static void SetListUnlockedFrame(int idFrame);

    static REWARD_TYPE ConvertBoostTypeToRewardType(BOOST_TYPE boostType);

    // Adds boosters of the first three kinds to the list, each drawn by itself, and returns it.
    static std::vector<GameRewardItem>& RandomBoost(int quantity, std::vector<GameRewardItem>& returnList);

    static std::vector<GameRewardItem> Unpack(const ConfigRewardData& bundle); // draws its boosters

    static void TrackEventBoost(const std::string& boostName, int quantity, TYPE_ECONOMY type,
                                const std::string& detail);
};
