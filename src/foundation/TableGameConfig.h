/*
 * Holds shared settings as one flat record, which is filled by member name through the list in
 * FIELDS. Units differ from field to field, so seconds, days and shares must not be mixed. The
 * initialisers are what a record holds before its table is read.
 */
#pragma once

#include "foundation/TableFiles.h"

// Numbers and switches that many features share.
struct TableGameConfig
{
    float MusicVolume = 0, SoundVolume = 0;
    int MaxHeart = 0, MaxHeartSSP = 0; // without and with the gold pass
    int RestoreTime = 0;               // seconds until a life comes back
    int HeartPrice = 0;
    int HeartAdsReward = 0;                     // lives for an advert
    int HeartAdsQuantity = 0, HeartAdsTime = 0; // adverts a day, seconds between two
    int convert_GemToCoin = 0;
    float DelaySOS = 0, DelaySOS2 = 0;
    int AnimWeather = 0; // seconds
    int RevenueDefault = 0;
    int SpeedHealing_Default = 0; // seconds
    int Endlessconvertcoin = 0;
    int GemCreateTeam = 0;
    int StreakWinLevelRate = 5;
    float TimeShowNotiAchivement = 0;
    int TimeCoolDownPackSpecial = 0; // seconds
    int MaxLevelMiniGame = 0, LevelLoseShowMinigame = 0;
    // Both parts must add up to the whole, such as 0.6 and 0.4, so change them together.
    float Time_doctor_percent = 0, Time_nurse_percent = 0; // shares of a check-up, together 1
    // A downloaded list of plain numbers may be shorter than the built-in one: if that has five
    // entries, one is enough for RefuseGaps, but none is refused.
    std::vector<int> LevelShowBigSale;
    float Time_AutoTut_Show_bubble = 0;
    // Counted in days, unlike TimeCoolDownPackSpecial: 2 here means 172800 seconds.
    int TimeReActive_BigSale = 0; // days
    int ControlUpgrade_ABTest = 0, ControlMiniGame_ABTest = 0;
    int FirstStepShowNoAds = 1, StepNextShowNoAds = 5, TypeAutoShowNoAds = 1;
    int ControlFirstPurchase = 1;
    int LimitAdsMap = 20;
    int ShowFreeGem = 1, ControlDeleteUser = 1;
    std::string TypeDatabase = "Default";
    // 0 hidden, 1 shown, 2 coming soon
    int ShowPullpin = 0, ShowASMR = 0, ShowDraw = 0, ShowRunner = 0, ShowEndless = 0;
    int Open_Fashion = 0, LevelUnlock_Fashion = 0;
    int StateBtnMinigame = 0;
    int Lv_random_RobotKham = 0, Lv_random_RobotKham2 = 0;
    int RevenueFinishRoBot = 0, RevenueRobotorderbs = 0;
    int ControlGameWin_ABTest = 0;
    std::vector<int> ListRandomLucky;
    // The two lists may differ in length, and a download may shorten either, so take the size from
    // the list itself and not from the built-in table.
    std::vector<float> ListBonusReward1, ListBonusReward2; // factors of the lucky bar
    float SpeedLucky = 0;
    // The level itself is included: with 5, level 5 is still free of it and level 6 is the first
    // that isn't.
    int LevelCusNoTime = 0; // up to this level waiting costs no patience
    int Open_EmergencyRush = 0, LevelShowEventEmergencyRush = 0;
    int LevelShowEventEmergencyRushHos2 = 0, LevelShowEventEmergencyRushHos3 = 0;
    // Each of these levels is a field of its own, so a further one needs a new member here and its
    // name in FIELDS.
    int LevelShowEventEmergencyRushHos4 = 0, LevelShowEventEmergencyRushHos5 = 0, LevelShowEventEmergencyRushHos6 = 0;
    float TimeDestroyHandClear = 0;
    int OpenChangeFahion = 1;
    float TimeShowPickOne = 0, TimeShowPickOneAgain = 0; // seconds
    // The outfit of each month
    int IDFashionT1 = 0, IDFashionT2 = 0, IDFashionT3 = 0, IDFashionT4 = 0, IDFashionT5 = 0, IDFashionT6 = 0;
    // The months are single fields and not a list, so code that starts from a month's number has
    // to choose the field itself.
    int IDFashionT7 = 0, IDFashionT8 = 0, IDFashionT9 = 0, IDFashionT10 = 0, IDFashionT11 = 0, IDFashionT12 = 0;

    // TableFiles adds .json to this name, for the downloaded and the built-in file alike.
    static constexpr const char* TABLE_NAME = "Game_config";
    static TableGameConfig LoadLocalCfg();
    // TableFiles::Load calls this after parsing. Being const it can't fill anything in, but it can
    // throw, which makes a downloaded copy give way to the built-in one.
    void Complete() const;
};
// A field left out here isn't known to the reader, and CheckTables reports its member in the table
// as read by nobody.
FIELDS(TableGameConfig, MusicVolume, SoundVolume, MaxHeart, MaxHeartSSP, RestoreTime, HeartPrice, HeartAdsReward,
       HeartAdsQuantity, HeartAdsTime, convert_GemToCoin, DelaySOS, DelaySOS2, AnimWeather, RevenueDefault,
       SpeedHealing_Default, Endlessconvertcoin, GemCreateTeam, StreakWinLevelRate, TimeShowNotiAchivement,
       TimeCoolDownPackSpecial, MaxLevelMiniGame, LevelLoseShowMinigame, Time_doctor_percent, Time_nurse_percent,
       LevelShowBigSale, Time_AutoTut_Show_bubble, TimeReActive_BigSale, ControlUpgrade_ABTest, ControlMiniGame_ABTest,
       FirstStepShowNoAds, StepNextShowNoAds, TypeAutoShowNoAds, ControlFirstPurchase, LimitAdsMap, ShowFreeGem,
       ControlDeleteUser, TypeDatabase, ShowPullpin, ShowASMR, ShowDraw, ShowRunner, ShowEndless, Open_Fashion,
       LevelUnlock_Fashion, StateBtnMinigame, Lv_random_RobotKham, Lv_random_RobotKham2, RevenueFinishRoBot,
       RevenueRobotorderbs, ControlGameWin_ABTest, ListRandomLucky, ListBonusReward1, ListBonusReward2, SpeedLucky,
       LevelCusNoTime, Open_EmergencyRush, LevelShowEventEmergencyRush, LevelShowEventEmergencyRushHos2,
       LevelShowEventEmergencyRushHos3, LevelShowEventEmergencyRushHos4, LevelShowEventEmergencyRushHos5,
       LevelShowEventEmergencyRushHos6, TimeDestroyHandClear, OpenChangeFahion, TimeShowPickOne, TimeShowPickOneAgain,
       IDFashionT1, IDFashionT2, IDFashionT3, IDFashionT4, IDFashionT5, IDFashionT6, IDFashionT7, IDFashionT8,
       IDFashionT9, IDFashionT10, IDFashionT11, IDFashionT12)
