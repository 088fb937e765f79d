/*
 * Connects the level's screen to the game: buttons, boosters, gems and the nurse's way. OnEnable
 * subscribes to the buttons and to global events, and OnDisable takes the same subscriptions back.
 * The top bar and the boosters are filled on the first frame, and again when the goal's icon event
 * arrives, which also brings up the text group that OnEnable hid. The stop button is decided anew
 * on every frame from the nurse's queue of points.
 */
#include "gameplay/UIGameplay.h"

#include "data/DataManagerEvent.h"
#include "draw/View.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "gameplay/GameController.h"
#include "popups/UIController.h"
#include "staff/NurseController.h"
#include "tutorial/TutorialManage.h"

void UIGameplay::OnEnable()
{
    btnPause->AddListener({this, &UIGameplay::PauseGame});
    btnStop->AddListener({this, &UIGameplay::OnClickBtnStop});
    EventDispatcher::Instance.AddListener(EventName::ScaleIcontyleTopbar, {this, &UIGameplay::ScaleIconTyleAfterGoal});
    EventManager::onUpdateUIBoost += {this, &UIGameplay::UpdateBoostQuantity}; // those that run go on
    DataManagerEvent::onBoostChange += {this, &UIGameplay::UpdateBoostQuantity};
    DataManagerEvent::onCurrencyChange += {this, &UIGameplay::ShowGems};
    groupText->Active(false);
    HideIcons();
    FitScreen();
}

// On a narrow screen the upper row has no place for rules and boosters, and on a nearly square one the floor leaves
// much room above and below.
void UIGameplay::FitScreen()
{
    constexpr Vec2 kSecondRow{0, -88}, kBesideGems{56, 0};
    const auto move = [](const auto& part, Vec2 way) { part->Object()->Offset(part->Object()->Offset() + way); };
    if (GameUtils::IsScreenIpad())
    {
        move(topbar, kBesideGems);
        for (const auto& part : {img_Condition.at(0), img_Condition.at(1), imgBlur})
            move(part, kSecondRow);
    }
    constexpr float kNearlySquare = 1.3f, kRoom = 200;
    // Only screens squarer than 4:3 get the room: 4:3 is 1.33 and stays as it is, 5:4 is 1.25 and
    // falls below the limit.
    if (View::Aspect() < kNearlySquare)
        Object()->Fill(0, kRoom, 0, kRoom);
}

void UIGameplay::OnDisable()
{
    // Whatever OnEnable adds has to be removed here, or the global dispatchers would go on calling
    // a screen that is off.
    btnPause->RemoveListeners();
    btnStop->RemoveListeners();
    EventDispatcher::Instance.RemoveListener(EventName::ScaleIcontyleTopbar,
                                             {this, &UIGameplay::ScaleIconTyleAfterGoal});
    EventManager::onUpdateUIBoost -= {this, &UIGameplay::UpdateBoostQuantity};
    DataManagerEvent::onBoostChange -= {this, &UIGameplay::UpdateBoostQuantity};
    DataManagerEvent::onCurrencyChange -= {this, &UIGameplay::ShowGems};
}

void UIGameplay::OnFirstFrame()
{
    SetTextComplete(0, true);
    LoadInfoBoot();
    LoadInfoTopBar();
    const auto count = [this]
    {
        CountTimeBoostInfi();
        CountTimeCleanMachine();
    };
    // One timer drives both countdowns, so they advance in the same step.
    Repeat("CountTimeBoostInfi", 0, 1, count);
}

// There is something to stop once a way waits: where the nurse goes already, she arrives.
void UIGameplay::OnFrame()
{
    const auto nurse = NurseController::Instance;
    const bool stands = nurse && nurse->nurseMovement->isNurseBusy && nurse->nurseMovement->isNurseMoveFinish;
    // While she walks, the first point is the one she is heading for and doesn't count: one point
    // hides the button, two show it. When she stands busy, one waiting point is enough. Without a
    // nurse the button is off.
    btnStop->Object()->Active(nurse && nurse->_l_End.size() > (stands ? 0 : 1));
}

void UIGameplay::PauseGame()
{
    // A tutorial, a pause that already runs and a finished level each swallow the tap, so the
    // pause popup can't be opened twice over one level.
    if (TutorialManage::isTutorial || GameSetting::isPauseGame || GameSetting::isEndGame)
        return;
    GameController::Instance->PauseGame();
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIGamePause();
}

void UIGameplay::OnClickBtnStop()
{
    AudioManager::PlaySoundClickBtn();
    // The nurse is used without a check because OnFrame shows this button only while there is one.
    NurseController::Instance->LoadAniRemoveAll();
    NurseController::Instance->RemoveAllListPoint();
}

void UIGameplay::ScaleIconTyleAfterGoal(EventName, const EventData&)
{
    LoadInfoTopBar();
    SetTextComplete(0, true);
    groupText->Active(true);
    ScaleIcons();
    AnimUseBoost();
}
