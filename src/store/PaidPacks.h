#pragma once

#include "foundation/GameRewardItem.h"

#include <string_view>

// A pack as it was bought for money.
struct PaidPack
{
    std::string id; // its order's in the shop
    std::string product;
    std::vector<GameRewardItem> rewards;
    bool isOpen = false; // it was bought in another save, and is still to be delivered in this one
};
FIELDS(PaidPack, id, product, rewards, isOpen)

// All that the player has paid for stands in his save. So when one of two saves takes the other's place, what was only
// bought there comes along, once.
class PaidPacks
{
public:
    static void Add(PaidPack pack);
    static bool Has(const std::string& order); // a shop may tell the same one twice, also on another device

    static std::vector<PaidPack> All();
    static std::vector<PaidPack> TakeFromGuest(); // for the first account that goes on in his place; his game waits
    static std::vector<PaidPack> Of(std::string_view save);      // of the server; none if it can't be read
    static void TakeOver(const std::vector<PaidPack>& ofOthers); // those that aren't among his own
    static void DeliverOpen();
};
