#pragma once

#include "foundation/GameSettingLevel.h"
#include "foundation/GameSettingMiniGame.h"
#include "foundation/GameSettingRemote.h"
#include "foundation/GameSettingRun.h"
#include "foundation/SavedValue.h"

// The state of the running game that every feature shares: place, level, run, remote switches.
class GameSetting final : public GameSettingRemote,
                          public GameSettingLevel,
                          public GameSettingRun,
                          public GameSettingMiniGame
{
public:
    static inline int IDWorldMap = 1;
    static inline int Num_Levels = 1; // the level being played or chosen
    static inline StateGame STATE_GAME = StateGame::None;
    static std::string CurrentSceneMap, sceneLoadingOld;
    static inline float _currentProcessValue = 0; // progress of the loading scene

    // Streaks and offers that show themselves on the map
    static inline bool isCheckAutoShowPopup = false; // the chain of this visit has begun, or is not to begin
    static inline bool canShowGreatDeal = false, FirstTimeShowGreatDeal = false, canAutoShowBigSale = false;
    static inline int LevelStreakLose = 0, streakLoseDontGiveUp1 = 0, streakLoseDontGiveUp2 = 0;
    static inline int streakLoseNeverGiveUp = 0, streakWinMysteriousGift = 0, streakLoseMysteriousGift = 0;
    static std::string CurrentStepAutoShowGreatDeals, CurrentStepAutoShowSpecialOffer;
    static std::string CurrentStepAutoShowDontGiveUp, CurrentStepAutoStarterPack;
    static inline int countAdsInter = 0;

    // Outfits and profile
    static constexpr SavedText unlockNewAvatar{"unlockNewAvatar", "[]"}; // which the map still has to announce
    static inline int idNewAvatar = 0;                                   // the one that it announces
    static inline bool is_first_click_fashion = false;
    static std::vector<std::string> Accessory, Bangs, Body, Hair, Head, Leg; // skin parts by outfit
    static std::vector<float> lstClan1, lstClan2, lstClan3, lstClan4;

    static constexpr SavedInt RankMinigameRun{"RankMinigameRun"};
    static constexpr SavedInt BackGroundMiniGameRunner{"BackGroundMiniGameRunner", 1};
    static constexpr SavedInt TutDraw{"TutDraw"};
    static constexpr SavedInt Open_Avatar{"Open_Avatar"};
    static constexpr SavedInt DifficultLevel{"DifficultLevel", 1};
    static constexpr SavedInt DifficultLevelComplete{"DifficultLevelComplete", 1};
    static constexpr SavedInt streakWinRate{"streakWinRate"};

    static int IDHospital();
    static void IDHospital(int hospital);
    static int idMC();
    static void idMC(int skin);

    // Rewarded adverts watched, ever
    static int CountAdsReward();
    static void CountAdsReward(int count);

    // Money spent in the store, in dollars. The number of purchases is the currency module's TotalBuyIAP.
    static float TotalBuyIAP();
    static void TotalBuyIAP(float dollars);

    // The last level of a hospital, 0 for hospital 0, and of all unlocked ones together.
    static int TotalLevelHos(int hospital);
    static int TotalLevelComplete();

    // Dates as they stand in saves.
    static std::optional<DateTime> TryParseExactFormat(std::string_view text);
    static std::string ConvertTimeToString(DateTime time);
    static std::string GetExactFormat(double number);
    static std::string getIAPPriceText(std::string_view productId);

    // Whole seconds to the start and end of the seasonal decoration and weather, negative once passed; -1 without any.
    static int GetTimeStartRemoteUi();
    static int GetTimeCountDownRemoteUi();
    static int GetTimeStartRemoteWeather();
    static int GetTimeCountDownRemoteWeather();

    // Whether a player from before version 1.7.1 now plays a later one.
    static bool CheckUserUpdate();
    static void GetCurrentSceneMap();
    static bool CheckHaveFile(std::string_view name); // among the player's data

    static bool IsPointerOverGameObject(); // the pointer or a finger is over the interface

    static void SaveOneSignalUserID(std::string_view id);
    static void SaveOneSignalUserToken(std::string_view token);
};
