#pragma once

#include <string>
#include <vector>

// The chosen mini-game and its row.
struct GameSettingMiniGame
{
    static inline int LevelMiniGame = 0, RankMiniGame = 0, IDMiniGame = 0, IDLevelMiniGame = 0, IDGameDraw = 0;
    static inline int rewardCoin = 0, rewardGem = 0;
    static inline bool isCompleted = false; // won before, so it pays nothing

    // Pull-the-pin
    static inline int PinLevel = 0, PinMode = 0, PinGoal = 0, PinNumReal = 0, PinNumFake = 0;
    static inline int StateOnOff = 0, PlusSpeed = 0, TypeWin = 0;
    static std::vector<int> RewardID, RewardNum;
    static std::vector<float> ListBonusReward;
    static inline float SpeedRandom = 0;

    // Endless run of a hospital; its lists have one entry for each stage.
    static inline bool isBuyPlaysMini = false, isFreePlaysMini = false;
    static inline int isAddCoinGemMinigame = 0; // stars reached, 0 to 3
    static inline int intStartGem = 0, IDMiniGameHosEndLess = 0, NumFree = 0;
    static inline int rewardCoinMinigameEndLess1 = 0, rewardCoinMinigameEndLess2 = 0, rewardGemMinigameEndLess = 0;
    static std::string keyData;
    static inline int M_Mode = 0, M_Type = 0, M_Condition1 = 0, M_Condition2 = 0, M_Time = 0;
    static inline int M_Goal1 = 0, M_Goal2 = 0, M_Goal3 = 0;
    static inline float E_Ratio = 0;
    static std::vector<float> E_TimeFirstCus, E_SpeedCus, E_TimeWait, E_TimeInit, E_Weather;
    static std::vector<float> E_ListCusWays0, E_ListTimeInitWay0, E_ListCusWays1, E_ListTimeInitWay1;
    static std::vector<float> E_ListCusWays2, E_ListTimeInitWay2;
};
