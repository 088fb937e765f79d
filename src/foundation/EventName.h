#pragma once

#include "core/Fields.h"

// What the screens tell each other through the EventDispatcher.
enum class EventName
{
    NONE,
    ClickBtnSetting,
    DestroyPopup,
    ClickBtnPlay,
    ChangeLanguage,
    PlusCoin,
    PlusGem,
    PlusHeart,
    ShowNavi, // the map's buttons come back
    HideNavi,
    AnimCoinTopbar,
    AnimGemTopbar,
    AnimHeartTopbar,
    HideCombo,
    SwitchScene,
    RunEffectGemPiggyBank,
    ClickClaimDailyBonus,
    DisableNoAdsIcon,
    ShowHelpPerPack,
    GetPositionTut,
    AnimSmileTopbar,
    InitSmile,
    KickMember,     // user id
    HandOverMember, // user id of the new leader
    ClickDetails,   // user id
    DeSelectMail,   // id of the selected row
    ClaimMail,      // mail id
    ShowHandPlay,
    UpdateUIScoreEventRacing,
    UpgradeFocusItem, // the pressed item's object
    HideHandPlay,
    ScaleIcontyleTopbar,
    AnimSSP, // season-pass level
    ReloadFisrtPurchase,
    UpdateUIScoreEventEmergencyRush,
    SetUIRevenueWhenUpgradeDevice // item id
};
ENUM_NAMES(EventName, NONE, ClickBtnSetting, DestroyPopup, ClickBtnPlay, ChangeLanguage, PlusCoin, PlusGem, PlusHeart,
           ShowNavi, HideNavi, AnimCoinTopbar, AnimGemTopbar, AnimHeartTopbar, HideCombo, SwitchScene,
           RunEffectGemPiggyBank, ClickClaimDailyBonus, DisableNoAdsIcon, ShowHelpPerPack, GetPositionTut,
           AnimSmileTopbar, InitSmile, KickMember, HandOverMember, ClickDetails, DeSelectMail, ClaimMail, ShowHandPlay,
           UpdateUIScoreEventRacing, UpgradeFocusItem, HideHandPlay, ScaleIcontyleTopbar, AnimSSP, ReloadFisrtPurchase,
           UpdateUIScoreEventEmergencyRush, SetUIRevenueWhenUpgradeDevice)
