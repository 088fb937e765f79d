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

std::string PackKeyOf(const std::string& product)
{
    return "Sold_pack_" + product;
}

template <class T>
std::optional<T> Read(const std::string& key)
{
    const std::string stored = Preferences::GetString(key);
    if (stored.empty())
        return {};
    try
    {
        return FromText<T>(stored);
    }
    catch (const BadValue& error)
    {
        Log::Error(key + ": " + error.what());
        return {};
    }
}
}

void SoldRewards::Remember(const StoreItemData& pack, const std::vector<GameRewardItem>& rewards)
{
    Preferences::SetString(KeyOf(pack.Bundle), ToText(rewards));
    Preferences::SetString(PackKeyOf(pack.Bundle), ToText(pack));
}

std::optional<StoreItemData> SoldRewards::Pack(const std::string& product)
{
    return Read<StoreItemData>(PackKeyOf(product));
}

std::optional<std::vector<GameRewardItem>> SoldRewards::Find(const std::string& product)
{
    return Read<std::vector<GameRewardItem>>(KeyOf(product));
}
