#pragma once

#include "foundation/TableFiles.h"

// When and how often one place of the game gives its reward.
struct ConfigBoxRewardData
{
    int LevelUnlock = 0;
    int Free = 0;          // uses on top of Num
    int Num = 0;           // uses a day
    int ResetTime = 0;     // seconds between two uses
    float Index = 0;       // factor of the reward
    std::vector<int> Goal; // keys to collect, wins or losses needed
    int Condition = 0;     // streak
    int ShowBubble = 0, Status = 0;
};
FIELDS(ConfigBoxRewardData, LevelUnlock, Free, Num, ResetTime, Index, Goal, Condition, ShowBubble, Status)

// Reward boxes and rewarded adverts.
struct TableConfigBoxReward
{
    ConfigBoxRewardData AdsMap, MysteryWin, MysteryLose, MySteryOpenGame, GameWin, GameLose, KeyGameWin, SmileMap;

    static constexpr const char* TABLE_NAME = "ConfigBoxReward";
    static TableConfigBoxReward LoadLocalCfg();
};
FIELDS(TableConfigBoxReward, AdsMap, MysteryWin, MysteryLose, MySteryOpenGame, GameWin, GameLose, KeyGameWin, SmileMap)
