#include "popups/BackKey.h"

#include "core/Input.h"
#include "foundation/CheatQA.h"
#include "foundation/GameSetting.h"
#include "gameplay/UIGameplay.h"
#include "hospital/FashionController.h"
#include "hospital/SelectOptionController.h"
#include "hospital/UpgradeController.h"
#include "levelflow/GameLoseController.h"
#include "levelflow/GamePauseController.h"
#include "levelflow/GameWinController.h"
#include "levelflow/UnlockNewHos.h"
#include "map/BoxReward2020.h"
#include "map/MapButtonController.h"
#include "map/TopbarMapController.h"
#include "map/UIRewardBox.h"
#include "minigames/PullPinGameController.h"
#include "minigames/UIGameLosePullPin.h"
#include "minigames/UIGameWinPullPin.h"
#include "minigames/UIPullPinRestart.h"
#include "minigames/WinMiniGameController.h"
#include "popups/UIController.h"
#include "services/AdvertPanel.h"
#include "social/AboutTeamController.h"
#include "social/ChooseAreaController.h"
#include "social/ChooseLogoController.h"
#include "social/EditController.h"
#include "social/LoadSocial.h"
#include "social/MemberAbout.h"
#include "social/NoticeSocial.h"
#include "social/SocialManager.h"
#include "staff/UIChooseDoctor.h"
#include "startup/LoadingController.h"
#include "store/IAPRewardController.h"
#include "tutorial/TutorialManage.h"

namespace
{
// The popup of a team's screen that lies above it.
bool CloseTeamPopup()
{
    if (NoticeSocial::Instance)
        NoticeSocial::Instance->OnClose();
    else if (ChooseLogoController::instance)
        ChooseLogoController::instance->ClosePopup();
    else if (ChooseAreaController::instance)
        ChooseAreaController::instance->ClosePopup();
    else if (EditController::instance)
        EditController::instance->OnClose();
    else if (MemberAbout::Instance)
        MemberAbout::Instance->ClosePopup();
    else if (AboutTeamController::Instance && !AboutTeamController::Instance->inMain)
        AboutTeamController::Instance->ClosePopup();
    else
        return false;
    return true;
}

void PressInPullPin(PullPinGameController& game)
{
    if (WinMiniGameController::Instance || UIGameWinPullPin::Instance || UIGameLosePullPin::Instance)
        return;
    if (!game.isPause)
    {
        game.isPause = true;
        UIController::InitUIRestartGameplayMiniGame();
    }
    else if (UIPullPinRestart::Instance)
        UIPullPinRestart::Instance->OnClickBtnClose();
}
}

template <class T>
Ref<T> BackKey::Current() const
{
    return controller.currentPopup ? controller.currentPopup->Get<T>() : Ref<T>();
}

void BackKey::Read()
{
    if (!Input::WantsText())
        ReadShortcuts();
    const bool touched = std::ranges::any_of(Input::Touches(), [](const Touch& touch) { return !touch.ended; });
    if (TopbarMapController::Instance && touched)
        TopbarMapController::Instance->HideInfoKeyCard();
    if (Input::Pressed(Key::Back) && !IsBlocked())
        Press();
}

void BackKey::ReadShortcuts()
{
    if (Input::Pressed(Key::Space))
        UIController::InitUIRate();
    if (!CheatQA::Instance || !CheatQA::Instance->isDebugAndroid)
        return;
    if (Input::Pressed(Key::A))
        UIController::InitUIStarterPack();
    if (Input::Pressed(Key::B))
        UIController::InitUISpecialOffer();
}

bool BackKey::IsBlocked()
{
    if (LoadingController::isShow() || LoadSocial::Instance || AdvertPanel::Instance)
        return true;
    if (MapButtonController::Instance && MapButtonController::Instance->isClickSmile)
        return true;
    if (TutorialManage::Instance && TutorialManage::Instance->hasTutorial)
        return true;
    if (UIRewardBox::Instance || IAPRewardController::Instance || BoxReward2020::Instance || UnlockNewHos::Instance)
        return true;
    const auto doctor = UIChooseDoctor::Instance;
    return doctor && !doctor->btnClose->Object()->ActiveInTree();
}

void BackKey::Press()
{
    std::erase_if(controller.lstPopupShow, [](const auto& popup) { return !popup; });
    const bool closes = GameSetting::STATE_GAME == StateGame::GAMEPLAY ? PressInLevel() : PressElsewhere();
    if (const auto popup = closes ? Current<PopWindowsBase>() : Ref<PopWindowsBase>())
        popup->OnClickBtnClose();
}

bool BackKey::PressInLevel() const
{
    if (GameWinController::Instance || GameLoseController::Instance)
        return false;
    const auto hud = UIGameplay::Instance;
    const bool paused = GameSetting::isPauseGame;
    if (controller.lstPopupShow.empty())
    {
        if (hud && !paused)
            hud->PauseGame();
        return false;
    }
    const bool alone = controller.lstPopupShow.size() == 1;
    if (alone && hud && paused && GamePauseController::Instance)
    {
        GamePauseController::Instance->OnClickBtnPlay();
        return false;
    }
    if (const auto upgrades = Current<UpgradeController>(); alone && !(hud && paused) && upgrades)
    {
        upgrades->OnClickBtnBackMap();
        return false;
    }
    return controller.currentPopup && (PopWindowsBase::isShowPopup || controller.currentPopup->Active());
}

bool BackKey::PressElsewhere() const
{
    if (PullPinGameController::Instance)
    {
        PressInPullPin(*PullPinGameController::Instance);
        return false;
    }
    return controller.currentPopup && PopWindowsBase::isShowPopup ? PressWithPopup() : PressWithoutPopup();
}

bool BackKey::PressWithPopup() const
{
    if (SocialManager::instance)
        return !controller.lstPopupShow.empty() && !(controller.lstPopupShow.size() == 1 && CloseTeamPopup());
    if (const auto choice = Current<SelectOptionController>())
    {
        choice->OnClickBackUnlock();
        return false;
    }
    return true;
}

// Also where one of two popups has closed, since isShowPopup knows only the latest change.
bool BackKey::PressWithoutPopup() const
{
    if (controller.currentPopup && controller.currentPopup->Active())
    {
        CloseQuietPopup();
        return false;
    }
    if (!MapButtonController::Instance)
        return false;
    if (!controller.lstPopupShow.empty())
        return true;
    UIController::InitUIQuitGame();
    return false;
}

void BackKey::CloseQuietPopup() const
{
    const auto wardrobe = FashionController::Instance;
    if (wardrobe && wardrobe->objBuyDone && wardrobe->objBuyDone->ActiveInTree())
        wardrobe->CloseBuyComplete();
    else if (Current<UIChooseDoctor>())
        return;
    else if (const auto popup = Current<PopWindowsBase>())
        popup->OnClickBtnClose();
    else
        controller.currentPopup->Active(false);
}
