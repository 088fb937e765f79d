#pragma once

#include "popups/PopupOpener.h"

#include <string>
#include <vector>

enum class INSUFFICIENT_TYPE;
enum class REWARD_TYPE;
struct ItemDecorCfg;

// The openers that choose a template, fill what they open, or put it on the canvas without UIController's care.
struct ScreenOpeners
{
    using Callback = std::function<void()>;

    static void InitUIAchievement(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                  Callback onHide = {});
    static void InitUISellectLevel(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                   Callback onHide = {});
    static void InitUIGamePause();
    static void InitUIUpgrade(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                              Callback onHide = {}); // of the current hospital
    static void InitUIMapNavigation(std::any args = {}, Callback onShow = {}, Callback onHide = {}, int idNewHos = 0);
    static void InitUIConvert(INSUFFICIENT_TYPE insufficientType, int insufficientCurrency, Callback onConvert,
                              bool showAtShop, std::any args = {}, Callback onShow = {}, Callback onHide = {});
    static void InitUIInfoMinigame(std::any args = {}, Callback onShow = {}, Callback onHide = {});
    static void InitUIRewardSSP(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                Callback onHide = {}); // whose callbacks never run
    static void InitUIGreatDeals(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                 Callback onHide = {});

    // These may come out of the pack of their season.
    static void InitUISeasonPass(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                 Callback onHide = {});
    static void InitUISSPIntro(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                               Callback onHide = {});
    static void InitUISSPGoldPass(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                  Callback onHide = {});
    static void InitUISSPInfo(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                              Callback onHide = {});
    static void InitUIFashionWeek(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                  Callback onHide = {});
    static void InitUIFashionWeekIAP(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                     Callback onHide = {});
    static void InitUIFashionWeekIAPEmerald(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                            Callback onHide = {});

    // On the canvas, outside the pool. Where the screen is missing, the callback runs all the same.
    static void InitNewItemDecor(const ItemDecorCfg& _item, Callback nextStep);
    static void InitRewardBoxDecor(int Rank, const std::vector<int>& lstID, const std::vector<int>& lstReward,
                                   bool isNewStar, Callback callBack);
    static void InitUnlockNewHos(int idNewHos, const std::vector<int>& lstID, const std::vector<int>& lstReward,
                                 Callback action);
    static void InitThankUpdate(Callback onHideCallBack);
    static void InitUIWarningNoAds();
    static void InitRewardBox();
    static void InitUnlockLevel();
    static void InitEffectDecor();
    static void InitUIGameplay();
    static void InitUIGameplayMiniGamePullPin();
    static void InitUIMapButtons();
    static void InitUIProgressDeco();
    static void InitHospital(); // into the scene
};
