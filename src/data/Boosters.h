#pragma once

#include "data/BOOST_TYPE.h"
#include "data/DataKey.h"
#include "foundation/GameRewardItem.h"

#include <span>

// How the player gets and keeps a booster. What it does stands where it is used.
struct Booster
{
    BOOST_TYPE type;
    REWARD_TYPE reward;                        // one of it
    DataKey::Key count;                        // how many there are, in the currency module
    int row;                                   // in the table of boosters
    REWARD_TYPE unlimited = REWARD_TYPE::NONE; // seconds of free use, where it has any
    DataKey::Key until = nullptr;              // when these end
};

class Boosters
{
public:
    static std::span<const Booster> All();
    static const Booster* Find(BOOST_TYPE type);           // nullptr where it is none
    static const Booster* FindUnlimited(REWARD_TYPE time); // whose free use it gives; nullptr where it gives none
};
