#pragma once

#include "foundation/GameRewardItem.h"

#include <string_view>

// A pack as it was bought for money.
struct PaidPack
{
    int id = 0; // no two purchases have the same
    std::string product;
    std::vector<GameRewardItem> rewards;
};
FIELDS(PaidPack, id, product, rewards)

// All that the player has paid for stands in his save. So when one of two saves takes the other's place, what was only
// bought there comes along, once.
class PaidPacks
{
public:
    static void Add(const std::string& product, const std::vector<GameRewardItem>& rewards);

    static std::vector<PaidPack> All();
    static std::vector<PaidPack> Of(std::string_view save);      // of the server; none if it can't be read
    static void TakeOver(const std::vector<PaidPack>& ofOthers); // delivers those that aren't among his own
};
