#pragma once

#include "foundation/TableFiles.h"

// A tap-point level.
struct ItemMiniGameData
{
    int ID = 0;
    int MiniGameLevel = 0, Rank = 0;
    std::vector<int> RewardID;
    std::vector<int> RewardNum; // gems, coins
    int LevelUnlock = 0, MapUnlock = 0;
    std::string Name;
};
FIELDS(ItemMiniGameData, ID, MiniGameLevel, Rank, RewardID, RewardNum, LevelUnlock, MapUnlock, Name)

// The tap-point levels.
struct TableItemMiniGame
{
    static constexpr const char* TABLE_NAME = "MiniGame";

    std::vector<ItemMiniGameData> datas; // in the order of the file

    static TableItemMiniGame LoadLocalCfg();
};
