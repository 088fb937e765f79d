/*
 * Turns the two reward columns of a table into one list and looks up quantities in such lists.
 */
#include "foundation/GameRewardItem.h"

#include "storage/Records.h"

std::vector<GameRewardItem> RewardsOf(const std::vector<int>& types, const std::vector<int>& quantities)
{
    // Surplus quantities are ignored: types {1, 2} with {100, 5, 9} give 100 COIN and 5 GEM.
    if (quantities.size() < types.size())
        throw BadValue("a row has " + std::to_string(types.size()) + " reward types but only " +
                       std::to_string(quantities.size()) + " quantities");
    std::vector<GameRewardItem> rewards;
    for (std::size_t i = 0; i < types.size(); ++i)
        rewards.push_back({.type = static_cast<REWARD_TYPE>(types[i]), .quantity = quantities[i]});
    return rewards;
}

int QuantityOf(REWARD_TYPE type, const std::vector<GameRewardItem>& rewards)
{
    // Takes the first match and doesn't add up several.
    const auto found = std::ranges::find(rewards, type, &GameRewardItem::type);
    return found == rewards.end() ? 0 : found->quantity;
}
