#pragma once

#include "data/BOOST_TYPE.h"
#include "foundation/GameRewardItem.h"

// The kinds whose shares of a run are given; all boosters together are one.
enum class RunShare
{
    Die, // what is better avoided
    Point,
    Gem,
    Coin,
    BoostMiniGame, // the shield
    BoostGP
};

// Where a pickup flies to.
enum class RunTarget
{
    None,
    Point,
    Gem,
    Coin,
    Shield,
    Box
};

// Something that can lie on the road.
struct RunItemKind
{
    RunShare share;
    std::size_t picture; // of ItemSpawn::lstIcon
    bool hops;
    RunTarget target;
    REWARD_TYPE reward = REWARD_TYPE::NONE; // what it adds to the run
    int boosterRow = 0;                     // of the booster that has to be unlocked
};
