#include "store/SoldRewards.h"

#include "core/Log.h"
#include "storage/Preferences.h"
#include "storage/Records.h"

namespace
{
std::string KeyOf(const std::string& product)
{
    return "Sold_" + product;
}
}

void SoldRewards::Remember(const std::string& product, const std::vector<GameRewardItem>& rewards)
{
    Preferences::SetString(KeyOf(product), ToText(rewards));
}

std::optional<std::vector<GameRewardItem>> SoldRewards::Take(const std::string& product)
{
    const std::string stored = Preferences::GetString(KeyOf(product));
    Preferences::DeleteKey(KeyOf(product));
    if (stored.empty())
        return {};
    try
    {
        return FromText<std::vector<GameRewardItem>>(stored);
    }
    catch (const BadValue& error)
    {
        Log::Error("what " + product + " held: " + error.what());
        return {};
    }
}
