#pragma once

#include "core/Fields.h"

// The levels that a mini-game may take the place of.
struct LevelUnlockMiniGame
{
    int Map = 0;
    std::vector<int> Level, CountSkep, QuanlityLevel;
};
FIELDS(LevelUnlockMiniGame, Map, Level, CountSkep, QuanlityLevel)

// The three rewards for decorating a hospital.
struct StarDecor
{
    int Hosp = 0;
    int Star1 = 0, Star2 = 0, Star3 = 0;
    std::vector<int> ListIDReward_1, Reward_1, ListIDReward_2, Reward_2, ListIDReward_3, Reward_3;
};
FIELDS(StarDecor, Hosp, Star1, Star2, Star3, ListIDReward_1, Reward_1, ListIDReward_2, Reward_2, ListIDReward_3,
       Reward_3)

// A booster: its price, its effect and its texts.
struct BoostItemData
{
    int ID = 0;
    std::string Boost;
    int LevelUnlock = 0, Unlock = 0;
    std::string Lesson; // that teaches it: who has had it keeps the booster open
    int ID_Reward = 0, NumReward = 0;
    int Price = 0; // gems
    float Effect = 0;
    int TimeOfEffect = 0; // seconds
    int Pos = 0;
    std::string Note;
    std::string I2_name, I2_infor;
};
FIELDS(BoostItemData, ID, Boost, LevelUnlock, Unlock, Lesson, ID_Reward, NumReward, Price, Effect, TimeOfEffect, Pos,
       Note, I2_name, I2_infor)

// An item that decorates a hospital. It gives one star.
struct ItemDecorCfg
{
    int ID = 0;
    std::string Name, NameBubble;
    int Star = 0; // its price in cards
    int CoinsChange = 0, Options = 0;
    int LevelUnlock = 0;
    std::string Pos_options_1, Pos_options_2; // "x,y,z" on the map
    int isDone = 0;
};
FIELDS(ItemDecorCfg, ID, Name, NameBubble, Star, CoinsChange, Options, LevelUnlock, Pos_options_1, Pos_options_2,
       isDone)

// A part that the nurse can wear.
struct TableFashion
{
    int ID = 0;
    std::string Name;
    int Price = 0;
    std::string Collect, Name_Item, KeyI2, KeyI2Lock;
    int IDSeasonPass = 0, IDEvent = 0, Clan = 0, State = 0, MonthSSP = 0, MonthEvent = 0, Year = 0;
};
FIELDS(TableFashion, ID, Name, Price, Collect, Name_Item, KeyI2, KeyI2Lock, IDSeasonPass, IDEvent, Clan, State,
       MonthSSP, MonthEvent, Year)

// The reward for owning a number of outfit parts.
struct TableRewardFashion
{
    int ID = 0, Piece = 0;
    std::vector<int> ListIDReward, ListReward;
};
FIELDS(TableRewardFashion, ID, Piece, ListIDReward, ListReward)

// The outfit that the nurse wears in a popup.
struct TableFashionsIAP
{
    int ID = 0;
    std::string NamePopUp;
    int F_headIndex = 0, F_bodyIndex = 0, F_shoesIndex = 0, F_accessoryIndex = 0;
};
FIELDS(TableFashionsIAP, ID, NamePopUp, F_headIndex, F_bodyIndex, F_shoesIndex, F_accessoryIndex)

// The rewards of an outfit collection.
struct TableClan
{
    int ID = 0;
    std::string Name;
    std::vector<float> Reward1, Reward2, Reward3, Reward4;
};
FIELDS(TableClan, ID, Name, Reward1, Reward2, Reward3, Reward4)

// The names of the skin parts of one outfit.
struct TableFashionsName
{
    int ID = 0;
    std::string Accessory, Bangs, Body, Hair, Head, Leg;
};
FIELDS(TableFashionsName, ID, Accessory, Bangs, Body, Hair, Head, Leg)

// A device that belongs to a tester.
struct TableTestButton
{
    std::string DeviceID;
    int State = 0, LevelUnlock = 0;
    std::string Name;
    int MapID = 0;
};
FIELDS(TableTestButton, DeviceID, State, LevelUnlock, Name, MapID)

// From when on a player counts as a regular one, by sessions and by minutes played.
struct TableTypeUser
{
    int session_count_non_paying = 0, session_count_paying = 0, session_count_potential_paying = 0;
    int timeplaying_non_paying = 0, timeplaying_paying = 0;
};
FIELDS(TableTypeUser, session_count_non_paying, session_count_paying, session_count_potential_paying,
       timeplaying_non_paying, timeplaying_paying)
