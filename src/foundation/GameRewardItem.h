#pragma once

#include "core/Fields.h"

// What a reward is; saves, tables and the server write the numbers.
enum class REWARD_TYPE
{
    NO_ADS = -1,
    NONE = 0,
    COIN = 1,
    GEM = 2,
    HEART = 3,
    INFINITY_HEART = 4, // seconds
    FREEZE = 5,
    ROCKET = 6,
    ROBOTSERVICE = 7,
    HEAD = 8, // from here to ACCESSORY the quantity is the id of the part
    BODY = 9,
    SHOES = 10,
    ACCESSORY = 11,
    SUPERMACHINE = 12,
    DOUBLEREVENUE = 13,
    CLEANMACHINE = 14,
    DOCTORSKILL = 15,
    NMT = 16,
    NMC = 17,
    PATIENCE = 18,
    NSC = 19,
    FASHION = 20,
    SUPERMACHINE_INFI = 21, // from here to ROBOTSERVICE_INFI seconds
    DOUBLEREVENUE_INFI = 22,
    CLEANMACHINE_INFI = 23,
    DOCTORSKILL_INFI = 24,
    FREEZE_INFI = 25,
    ROCKET_INFI = 26,
    ROBOTSERVICE_INFI = 27,
    AVATAR = 31, // the quantity is its id, as with FRAME
    FRAME = 41,
    DECO = 51,
    POINT_SSP = 52,
    RANK_SSP = 53,
    DOLA = 61,
    SMILE = 62,
    KEY = 63
};
ENUM_NAMES(REWARD_TYPE, NO_ADS, NONE, COIN, GEM, HEART, INFINITY_HEART, FREEZE, ROCKET, ROBOTSERVICE, HEAD, BODY, SHOES,
           ACCESSORY, SUPERMACHINE, DOUBLEREVENUE, CLEANMACHINE, DOCTORSKILL, NMT, NMC, PATIENCE, NSC, FASHION,
           SUPERMACHINE_INFI, DOUBLEREVENUE_INFI, CLEANMACHINE_INFI, DOCTORSKILL_INFI, FREEZE_INFI, ROCKET_INFI,
           ROBOTSERVICE_INFI, AVATAR, FRAME, DECO, POINT_SSP, RANK_SSP, DOLA, SMILE, KEY)

// One reward: what, and how much of it.
struct GameRewardItem
{
    REWARD_TYPE type = REWARD_TYPE::NONE;
    int quantity = 0;
    int idPartFashion = 0;
    int map_id = 0; // the world map that gets it; 0: the current one

    bool operator==(const GameRewardItem&) const = default;
};
FIELDS(GameRewardItem, type, quantity, idPartFashion, map_id)

// Tables hold rewards as two lists side by side. Throws BadValue when there are fewer quantities than types.
std::vector<GameRewardItem> RewardsOf(const std::vector<int>& types, const std::vector<int>& quantities);

int QuantityOf(REWARD_TYPE type, const std::vector<GameRewardItem>& rewards); // 0 where it isn't among them
