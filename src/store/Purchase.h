#pragma once

#include "foundation/GameRewardItem.h"

#include <functional>

// Something that the player buys with his coins or gems: may he, what is missing, do it.
//
//     const Purchase life{.currency = REWARD_TYPE::GEM, .price = 10, .changeType = "BuyHeart", .detail = "BuyHeart"};
//     if (!life.Buy())
//         life.OfferMissing(openAgain);
struct Purchase
{
    REWARD_TYPE currency = REWARD_TYPE::GEM; // or COIN, those of the current world map
    int price = 0;
    std::string changeType = {}, detail = {}; // the reason, for the reports
    std::vector<GameRewardItem> rewards = {};

    int Missing() const; // 0 when he can pay
    // Pays and gives the rewards, or changes nothing and returns false. Without raiseEvents whoever flies the rewards
    // to their counters raises their events; the price shows at once in any case.
    bool Buy(bool raiseEvents = true) const;
    // Offers what is missing; `closed` follows when that popup closes. Where coins are missing, gems may pay for the
    // rest at once: then `paid` gives what Buy would have paid for. Without it, gems buy the coins.
    void OfferMissing(std::function<void()> closed = {}, std::function<void()> paid = {}) const;
};
