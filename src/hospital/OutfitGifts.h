#pragma once

#include "foundation/GameRewardItem.h"

#include <array>

// The collection: every part that gems have bought brings the next of fifteen gifts nearer. Three of them are a rank.
class OutfitGifts
{
public:
    static constexpr int kGifts = 15, kOfRank = 3, kRanks = kGifts / kOfRank; // all counted from 1

    static int Bought();       // parts so far
    static int Next();         // the gift to come; past the last one when all are claimed
    static int Rank();         // to which it belongs
    static int Need(int gift); // parts bought in all
    static std::vector<GameRewardItem> Rewards(int gift);

    static bool CanClaim();
    static std::vector<GameRewardItem> Claim(); // empty when there is none to claim

    // How full the three stars of a rank are.
    static std::array<float, kOfRank> Stars(int rank);

private:
    static float Progress();
};
