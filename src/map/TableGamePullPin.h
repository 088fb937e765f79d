#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A pull-the-pin level, or a scene of the other kind that shares its list.
struct ItemGamePullPin
{
    int Level = 0;
    int ModePin = 0;   // 0 scene, 1 pull-the-pin
    int LevelMode = 0; // its number among those of its kind
    int Goal = 0, NumReal = 0, NumFake = 0;
    std::vector<int> ListIDReward, NumReward; // coins, then gems
    std::string Type;
    std::vector<float> ListBonusReward; // factors of the lucky bar
    float SpeedRandom = 0, StateOnOff = 0;
    int PlusSpeed = 0, TypeWin = 0;
    int LevelUnlock = 0;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ListIDReward, NumReward); }
};
FIELDS(ItemGamePullPin, Level, ModePin, LevelMode, Goal, NumReal, NumFake, ListIDReward, NumReward, Type,
       ListBonusReward, SpeedRandom, StateOnOff, PlusSpeed, TypeWin, LevelUnlock)

// The pull-the-pin levels and scenes.
struct TableGamePullPin
{
    static constexpr const char* TABLE_NAME = "Minigame_PullPin";

    std::vector<ItemGamePullPin> datas; // in the order of the file

    static TableGamePullPin LoadLocalCfg();
};
