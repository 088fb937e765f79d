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

    static const PopupChooser InitUIAchievement, InitUISellectLevel, InitUIGreatDeals;
    static const PopupChooser InitUIUpgrade; // of the current hospital
    // These may come out of the pack of their season.
    static const PopupChooser InitUISeasonPass, InitUISSPIntro, InitUISSPGoldPass, InitUISSPInfo;
    static const PopupChooser InitUIFashionWeek, InitUIFashionWeekIAP, InitUIFashionWeekIAPEmerald;

    static void InitUIGamePause();
    static void InitUIMapNavigation(std::any args = {}, Callback onShow = {}, Callback onHide = {}, int idNewHos = 0);
    static void InitUIConvert(INSUFFICIENT_TYPE insufficientType, int insufficientCurrency, Callback onConvert,
                              bool showAtShop, std::any args = {}, Callback onShow = {}, Callback onHide = {});
    static void InitUIInfoMinigame(std::any args = {}, Callback onShow = {}, Callback onHide = {});
    static void InitUIRewardSSP(PopupLoaded onLoaded = {}, std::any args = {}, Callback onShow = {},
                                Callback onHide = {}); // whose callbacks never run

    static constexpr ScreenOpener InitUIGameplay{"Prefabs/UI/Gameplay/UIGameplay"};
    static constexpr ScreenOpener InitUIGameplayMiniGamePullPin{"Prefabs/UI/Gameplay/UIGameplayMiniGame"};
    static constexpr ScreenOpener InitUIMapButtons{"Prefabs/UI/Map/UIMapButtons"};
    static constexpr ScreenOpener InitUIProgressDeco{"Prefabs/UI/Map/ProgressDeco"};
    static constexpr ScreenOpener InitRewardBox{"Prefabs/UI/Map/UIRewardBox"};
    static constexpr ScreenOpener InitEffectDecor{"Prefabs/Effects/EffMiniGamePullPin"};

    // Where one of these screens is missing, the callback runs all the same.
    static void InitNewItemDecor(const ItemDecorCfg& _item, Callback nextStep);
    static void InitRewardBoxDecor(int Rank, const std::vector<int>& lstID, const std::vector<int>& lstReward,
                                   bool isNewStar, Callback callBack);
    static void InitUnlockNewHos(int idNewHos, const std::vector<int>& lstID, const std::vector<int>& lstReward,
                                 Callback action);
    static void InitThankUpdate(Callback onHideCallBack);
    static void InitUIWarningNoAds();
    static void InitUnlockLevel();
    static Ref<GameObject> InitHospital(); // into the scene; empty where there is none
};
