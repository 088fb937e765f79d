#pragma once

#include "foundation/GameRewardItem.h"

#include <optional>

// What a hospital's stars have brought.
struct StarReward
{
    int rank = 0; // 1 to 3; with the last one all is built
    std::vector<GameRewardItem> gifts;
};

// The three rewards for decorating a hospital. Whoever takes one has it: what is shown of it comes afterwards.
class StarRewards
{
public:
    static constexpr int kRanks = 3;

    static int Goal(int hospital, int rank); // stars for that reward, from the first one on
    static bool IsTaken(int hospital, int rank);
    static int Next(int hospital); // rank; 0 when all are taken
    static std::vector<GameRewardItem> GiftsOf(int hospital, int rank);

    static std::optional<StarReward> Take(int hospital); // the highest that was reached

    // Ends the decoration at once, on the first level after the last one with everything bought.
    static std::optional<StarReward> TakeAll(int hospital);
};
