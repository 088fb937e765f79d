#pragma once

#include <functional>

// Opens the features that the map's buttons lead to. The tutorial opens them, too, and goes on when they close.
class MapFeatures
{
public:
    using Callback = std::function<void()>;

    static void OnClickUpgrade(Callback onHide = {});
    static void ClickBtnMap(Callback onHide = {}, int idNewHos = 0);
    static void ClickBtnDevice(Callback onHide = {});
    static void ClickWarningDecor(); // the collection, on its page about building
    static void ClickMiniGame(Callback onHide = {});
    static void ClickEditFashion(Callback onHide = {});
    static void ClickSetting();
    static void ClickButtonFaceBook();

    static void ClickShowEvent(Callback onHide = {});
    static void CLickEventEndless(Callback onHide = {});
    static void OnClickBtnHappiness(Callback onHide = {});
    static void OnClickBtnDailyReward(Callback onHide = {});
    static void ClickFirstPurchase();

    // Without an internet connection there are no teams.
    static void ClickButtonSocial(Callback onHide = {});

    static bool CheckOpenFashion();
};
