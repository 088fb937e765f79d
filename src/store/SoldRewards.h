#pragma once

#include "store/TableStore.h"

#include <optional>
#include <string>

// What the player saw when he bought a product. He gets just that, even if the purchase comes through only after the
// game was started again and the offer has changed or is gone. Each purchase takes the place of the last one of its
// product; it is kept until then, since he may have paid twice.
class SoldRewards
{
public:
    static void Remember(const StoreItemData& pack, const std::vector<GameRewardItem>& rewards);
    static std::optional<StoreItemData> Pack(const std::string& product);
    static std::optional<std::vector<GameRewardItem>> Find(const std::string& product);
};
