/*
 * Carries out what two windows share when the player gives up a paused level. UpdateUI shows what
 * leaving costs, the confirm button goes to the Confirm of the derived class, and that class has
 * protected helpers for the warning, the heart and the way out. BeginToLeave sets a flag that the
 * close button obeys from then on, so a window on its way out cannot be dismissed.
 */
#include "levelflow/LeaveLevel.h"

#include "data/HeartController.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/GameController.h"
#include "levelflow/GamePauseController.h"
#include "popups/UIController.h"
#include "tutorial/TutorialManage.h"

void LeaveLevel::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnCancel, &LeaveLevel::OnClickBtnClose);
    On(btnConfirm, &LeaveLevel::Confirm);
}

bool LeaveLevel::TakesLife() const
{
    // With unlimited hearts running, or in a minigame, the cost is progress, and UpdateUI swaps
    // the picture and the text accordingly.
    return !GameSetting::isMiniEndLess() && !HeartController::CheckHasTimeInfinity();
}

void LeaveLevel::UpdateUI()
{
    objLife->Active(TakesLife());
    objProgress->Active(!TakesLife());
    if (!TakesLife())
        txtContent->Term("Level/ProgressLost");
}

bool LeaveLevel::WarnOfRace(EventRacingWarning::Kind kind)
{
    // True tells the caller that the warning has just been opened. A second call on the same
    // window returns false, so the next press can go through.
    if (isShowWarning || !EventRacingWarning::IsNeeded())
        return false;
    isShowWarning = true;
    UIController::InitUIWarningEventRacing([kind](Ref<EventRacingWarning> popup) { popup->typeWarning = kind; });
    return true;
}

void LeaveLevel::OnClickBtnClose()
{
    if (!leaves)
        PopWindowsBase::OnClickBtnClose();
}

void LeaveLevel::BeginToLeave()
{
    leaves = true;
    root->Active(false);
    EventRacingManager::score = 0;
    GameSetting::pointWcbTask2 = GameSetting::pointWcbTask3 = 0;
    if (GamePauseController::Instance)
        GamePauseController::Instance->Destroy();
    UIController::Instance->RemoveFormListPopup(Object());
}

double LeaveLevel::TakeHeart()
{
    constexpr double kBreaks = 1.6;
    // Read before MinusHeart, so that it describes the state the heart was taken in. With
    // unlimited hearts there is no animation or sound, and the wait returned is 0.
    const bool isTaken = !HeartController::CheckHasTimeInfinity();
    HeartController::MinusHeart(true);
    GameSetting::isEndGame = true; // closing the window now costs no second one
    if (!isTaken)
        return 0;
    animHeart->Object()->Active(true);
    animHeart->Play("animation");
    AudioManager::PlaySoundBreakHeart();
    return kBreaks;
}

void LeaveLevel::GoToMap()
{
    if (GameController::Instance)
        GameController::Instance->QuitGameplay();
    TutorialManage::StopOnTutorials();
    HideOnceCovered();
}

void LeaveLevel::GiveWay()
{
    TutorialManage::StopOnTutorials();
    btnOutside->Get<Image>()->FadeTo(0, kLockSeconds);
    // The delay equals the length of the fade, so the window hides when its darkness has gone.
    Later("OnHide", kLockSeconds, [this] { OnHide(false); });
}
