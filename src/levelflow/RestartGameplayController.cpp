#include "levelflow/RestartGameplayController.h"

#include "data/HeartController.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/GameController.h"
#include "popups/UIController.h"

// An emergency rush begins anew from the map.
bool RestartGameplayController::TakesLife() const
{
    return !GameSetting::isEmergencyRush() && LeaveLevel::TakesLife();
}

void RestartGameplayController::OnClickBtnRestart()
{
    AudioManager::PlaySoundClickBtn();
    if (WarnOfRace(EventRacingWarning::Kind::Restart))
        return;
    BeginToLeave();
    if (GameSetting::isEmergencyRush())
        return GoToMap();
    StartRoutine(GameSetting::isMiniEndLess() ? RestartRun() : RestartLevel());
}

Routine RestartGameplayController::RestartLevel()
{
    const bool mayGoOn = HeartController::MayPlay();
    const double breaks = TakeHeart();
    co_await Seconds{breaks};
    if (!mayGoOn)
    {
        GoToMap();
        co_return;
    }
    UIController::InitSellectGamePlay();
    co_await NextFrame{}; // in which the new floor gets ready, still in the dark
    GiveWay();
}

// It costs no life, and begins with the upgrades.
Routine RestartGameplayController::RestartRun()
{
    co_await Seconds{1};
    AudioManager::PlaySoundClickPlay();
    UIController::InitSellectGamePlay();
    GiveWay();
}
