/*
 * Sorts reward types by what their quantity means and joins two reward lists on that basis.
 * TotalGameReward leaves to AddUp which rewards may become one.
 */
#include "foundation/GameRewards.h"

#include "data/Boosters.h"
#include "foundation/GameSetting.h"

namespace
{
bool BelongsToAWorldMap(REWARD_TYPE type)
{
    return type == REWARD_TYPE::COIN || type == REWARD_TYPE::KEY;
}

int WorldMapOf(const GameRewardItem& reward)
{
    // With world map 2 current, map_id 0 and map_id 2 are therefore the same place.
    return reward.map_id == 0 ? GameSetting::IDWorldMap : reward.map_id;
}

bool AddUp(const GameRewardItem& one, const GameRewardItem& other)
{
    return one.type == other.type && !GameRewards::HoldsAnId(one.type) &&
           (!BelongsToAWorldMap(one.type) || WorldMapOf(one) == WorldMapOf(other));
}
}

std::optional<BOOST_TYPE> GameRewards::BoosterOf(REWARD_TYPE type)
{
    // Unlimited types come first; the search below knows only the counted reward of each booster.
    if (const Booster* const booster = Boosters::FindUnlimited(type))
        return booster->type;
    const auto found = std::ranges::find(Boosters::All(), type, &Booster::reward);
    return found == Boosters::All().end() ? std::nullopt : std::optional(found->type);
}

bool GameRewards::IsTimed(REWARD_TYPE type)
{
    return type == REWARD_TYPE::INFINITY_HEART || Boosters::FindUnlimited(type);
}

bool GameRewards::HoldsAnId(REWARD_TYPE type)
{
    switch (type)
    {
    case REWARD_TYPE::HEAD:
    case REWARD_TYPE::BODY:
    case REWARD_TYPE::SHOES:
    case REWARD_TYPE::ACCESSORY:
    case REWARD_TYPE::FASHION:
    case REWARD_TYPE::AVATAR:
    case REWARD_TYPE::FRAME:
        return true;
    default:
        return false;
    }
}

std::vector<GameRewardItem> GameRewards::TotalGameReward(std::vector<GameRewardItem> lst1,
                                                         std::vector<GameRewardItem> lst2)
{
    for (GameRewardItem& reward : lst1)
    {
        // Each reward takes in one match at most: {COIN 100} and {COIN 50, COIN 20} give {COIN
        // 150, COIN 20}. Rewards within one list are not joined.
        const auto same =
            std::find_if(lst2.begin(), lst2.end(), [&](const GameRewardItem& other) { return AddUp(reward, other); });
        if (same == lst2.end())
            continue;
        reward.quantity += same->quantity;
        // Erased so that the insert below doesn't hand it out twice; the quantity is read before,
        // as erasing invalidates the iterator.
        lst2.erase(same);
    }
    lst1.insert(lst1.end(), lst2.begin(), lst2.end());
    return lst1;
}
