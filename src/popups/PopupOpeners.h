/*
 * Gathers callable constants, each of which holds nothing but the path of a template. Calling one
 * hands that path to UIController::OpenPopupWindows, together with the callbacks and arguments of
 * the caller. Nothing happens before the call, and an opener keeps no state, so it can be called
 * again at will. Two kinds are mixed here, and they differ in what their second parameter means:
 * PopupOpener expects the arguments there, PopupOpenerWithHide the hide callback.
 */
#pragma once

#include "popups/PopupOpener.h"
#include "popups/UIConstants.h"

// One opener for each popup that needs nothing but its template: UIController::InitUIStore().
struct PopupOpeners
{
    // As static constexpr members these are implicitly inline and need no definition in a .cpp.
    // The path has to be a constant expression, so one that is put together or chosen at run time
    // can't stand here; that takes a PopupChooser, whose choice holds a std::string.
    static constexpr PopupOpener InitUIAchievementNoti{UIConstants::UIAchievementNoti};
    static constexpr PopupOpener InitUIPickOneOffer{UIConstants::UIPickOneOffer};
    static constexpr PopupOpener InitUIStoreSmall{UIConstants::UIStoreSmall};
    static constexpr PopupOpener InitUIEventEndless{UIConstants::UIEventEndless};
    static constexpr PopupOpener InitUISelectDecor{UIConstants::UISelectDecor};
    // Some members are spelled a little differently from their constants, as here, so a
    // case-sensitive search for the one name can miss the other.
    static constexpr PopupOpener InitUIAreyouSure{UIConstants::UIAreYouSure};
    static constexpr PopupOpener InitUIStoreAISmall{UIConstants::UIStoreAISmall};
    static constexpr PopupOpener InitUIRate{UIConstants::UIRate};
    static constexpr PopupOpener InitUIStarterPack{UIConstants::UIStarterPack};
    static constexpr PopupOpener InitUISpecialOffer{UIConstants::UISpecialOffer};
    static constexpr PopupOpener InitUIDailyBonus{UIConstants::UIDailyBonus};
    static constexpr PopupOpener InitEventPhamarcy{UIConstants::UIEventPhamarcy};
    static constexpr PopupOpener InitUIChooseDoctor{UIConstants::UIChooseDoctor};
    static constexpr PopupOpener InitUIFashion{UIConstants::UIFashion};
    static constexpr PopupOpener InitUIFashionQuest{UIConstants::UIFashionQuest};
    // The parameters are told apart by their place alone. To run something after the popup has
    // closed, the three before it are left empty: InitUIStore({}, {}, {}, onHide).
    static constexpr PopupOpener InitUIStore{UIConstants::UIStore};
    static constexpr PopupOpener InitUILanguage{UIConstants::UILanguage};
    static constexpr PopupOpener InitUIInfoGame{UIConstants::UIInfoGame};
    static constexpr PopupOpener InitUIPiggyBank{UIConstants::UIPiggyBank};
    static constexpr PopupOpener InitUIRewardWelcomeBack{UIConstants::UIRewardWelcomeBack};
    static constexpr PopupOpener InitUIDontGiveUp{UIConstants::UIDontGiveUp};
    static constexpr PopupOpener InitUINeverGiveUp{UIConstants::UINeverGiveUp};
    static constexpr PopupOpener InitUINewBeginning{UIConstants::UINewBeginning};
    static constexpr PopupOpener InitUINoAds{UIConstants::UINoAds};
    static constexpr PopupOpener InitUIBlackFriday{UIConstants::UIBlackFriday};
    static constexpr PopupOpener InitUICyberMonday{UIConstants::UICyberMonday};
    // The callbacks serve one opening only, because PopupBase::Show and PopupBase::Hide empty them
    // before they run them. Whoever opens the popup again has to pass them again.
    static constexpr PopupOpener InitUIDailyReward{UIConstants::UIDailyReward};
    static constexpr PopupOpener InitUIMysteriousGift{UIConstants::UIMysteriousGift};
    static constexpr PopupOpener InitUINewAvatar{UIConstants::UINewAvatar};
    static constexpr PopupOpener InitUISpeedUpPack{UIConstants::UISpeedUpPack};
    static constexpr PopupOpener InitUISummerKickoffPack{UIConstants::UISummerKickoffPack};
    static constexpr PopupOpener InitUIEventRacingIntro{UIConstants::UIEventRacingIntro};
    static constexpr PopupOpener InitUIEventRacingInfo{UIConstants::UIEventRacingInfo};
    static constexpr PopupOpener InitUIEventEmergencyRushInfo{UIConstants::UIEventEmergencyRushlInfo};
    static constexpr PopupOpener InitUIEventRacing{UIConstants::UIEventRacing};
    static constexpr PopupOpener InitUIHappiness{UIConstants::UIHappiness};
    static constexpr PopupOpener InitUIEventEmergencyRush{UIConstants::UIEventEmergencyRush};
    static constexpr PopupOpener InitUIEventEmergencyRushWarning{UIConstants::UIEventEmergencyRushWarning};
    static constexpr PopupOpener InitUINeedMoreCard{UIConstants::UINeedMoreCard};
    // Arguments travel as std::any and have to be taken out as exactly the type that was put in. A
    // string literal arrives as a const char*, not as a std::string.
    static constexpr PopupOpener InitUIInfoUser{UIConstants::UIInfoUser};
    static constexpr PopupOpener InitUIUIEditName{UIConstants::UIEditName};
    static constexpr PopupOpener InitUIWarningFB{UIConstants::UIWarningFB};
    static constexpr PopupOpener InitUIWarningEventRacing{UIConstants::UIWarningEventRacing};
    // The hide callback comes second here: InitUILoginFB({}, onHide). Turning this into a
    // PopupOpener would still compile at such calls, but std::any would swallow the callback as
    // the popup's arguments, and it would never run.
    static constexpr PopupOpenerWithHide InitUILoginFB{UIConstants::UILoginFB};
    // Takes its hide callback second too, and has no place for arguments or a show callback.
    static constexpr PopupOpenerWithHide InitUIIAPReward{UIConstants::UIIAPReward};
    static constexpr PopupOpener InitUISetting{UIConstants::UISetting};
    static constexpr PopupOpener InitUIComingSoon{UIConstants::UIComingSoon};
    // A function for onLoaded names the component it wants, as in [](Ref<QuitGameController>
    // popup) { … }, and PopupLoaded reads the type from that parameter. A lambda with an auto
    // parameter or a mutable one doesn't fit.
    static constexpr PopupOpener InitUIQuitGame{UIConstants::UIQuitGame};
    static constexpr PopupOpener InitUILostHeart{UIConstants::UILostHeart};
    static constexpr PopupOpener InitUIEditProfile{UIConstants::UIEditProfile};
    static constexpr PopupOpener InitUIPrivacyPolicy{UIConstants::UIPrivacyPolicy};
    static constexpr PopupOpener InitUIPiggyBankInfo{UIConstants::UIPiggyBankInfo};
    static constexpr PopupOpener InitUIinforFashion{UIConstants::UIinforFashion};

    // The constant has Init in its own name, unlike its neighbours; it is a path like the others
    // and not an opener.
    static constexpr PopupOpener InitUIInforBoost{UIConstants::InitUIInforBoost};
    static constexpr PopupOpener InitUINotificationGamePlay{UIConstants::UINotificationGamePlay};
    static constexpr PopupOpener InitUIGameMiniLose{UIConstants::UIGameMiniLose};
    static constexpr PopupOpener InitUIGameLose{UIConstants::UIGameLose};
    // The call returns nothing. Whoever needs the popup itself gets it through onLoaded.
    static constexpr PopupOpener InitUINeedMore{UIConstants::UINeedMore};
    static constexpr PopupOpener InitUIDetail{UIConstants::UIDetail};
    // Called like InitUILoginFB, with the hide callback in second place.
    static constexpr PopupOpenerWithHide InitUIBuyBoost{UIConstants::UIBuyBoost};
    static constexpr PopupOpener InitUIIllnessDifficulty{UIConstants::UIIllnessDifficulty};
    static constexpr PopupOpener InitUIRestartGameplayMiniGame{UIConstants::UIRestartGameplayMiniGame};
    static constexpr PopupOpener InitUIGameWin{UIConstants::UIGameWin};
    // The path is also the key under which the popup is known, so a variant that is to count as a
    // popup of its own needs a path of its own.
    static constexpr PopupOpener InitUIGameWinMiniGame{UIConstants::UIGameWinMiniGame};
    // Here too the constant itself begins with Init.
    static constexpr PopupOpener InitUIGameWinMiniGamePullPin{UIConstants::InitUIGameWinMiniGamePullPin};
    static constexpr PopupOpener InitUIRestartGameplay{UIConstants::UIRestartGameplay};
    static constexpr PopupOpener InitUIQuitGameplay{UIConstants::UIQuitGameplay};
    static constexpr PopupOpener InitUIQuitMinigame{UIConstants::UIQuitMinigame};

    static constexpr PopupOpener InitSocial{UIConstants::UISocial};
    static constexpr PopupOpener InitSticker{UIConstants::UIStickers};
    static constexpr PopupOpener InitUIAccountProgress{UIConstants::UIAccountProgress};
    static constexpr PopupOpener InitUIConfirmDelete{UIConstants::UIConfirmDelete};
    static constexpr PopupOpener InitUIAccountDeleted{UIConstants::UIAccountDeleted};
    // From here on some constants lack the UI prefix, so the member's name doesn't tell the
    // constant's.
    static constexpr PopupOpener InitNoticeSocial{UIConstants::NoticeSocial};
    static constexpr PopupOpener InitHandOverPopup{UIConstants::HandOverPopup};
    static constexpr PopupOpener InitAboutTeam{UIConstants::AboutTeam};
    static constexpr PopupOpener InitInfoMyTeam{UIConstants::infoMyteam};
    static constexpr PopupOpener InitUIFindTeam{UIConstants::UIFindTeam};
    static constexpr PopupOpener InitUIChooseLogo{UIConstants::UIChooseLogo};
    static constexpr PopupOpener InitUIMemberAbout{UIConstants::MemberAbout};
    static constexpr PopupOpener InitMailPopup{UIConstants::UIMail};
    static constexpr PopupOpener InitUIEditTeam{UIConstants::UIEditTeam};

    static constexpr PopupOpener InitUINextMinigameRun{UIConstants::UINextMinigameRun};
    static constexpr PopupOpener InitUILoseMiniGameRun{UIConstants::UILoseMinigameRun};

    static constexpr PopupOpener InitUILoseGameDraw{UIConstants::UILoseDraw};
    static constexpr PopupOpener InitUIWinGameDraw{UIConstants::UIWinDraw};

    static constexpr PopupOpener InitUIWelcomeBack{UIConstants::UIWelcomeBack};
    static constexpr PopupOpener InitUIWelcomeBackStart{UIConstants::UIWelcomeBackStart};

    static constexpr PopupOpener InitUISelectMiniGame{UIConstants::UISelectMiniGame};
};
