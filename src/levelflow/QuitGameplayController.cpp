#include "levelflow/QuitGameplayController.h"

#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "services/MyFirebaseTracking.h"

using LevelEnd = MyFirebaseTracking::LevelEnd;

void QuitGameplayController::OnClickBtnQuit()
{
    AudioManager::PlaySoundClickBtn();
    if (!WarnOfRace(EventRacingWarning::Kind::Quit))
        QuitGame();
}

void QuitGameplayController::QuitGame()
{
    BeginToLeave();
    StartRoutine(Leave());
    MyFirebaseTracking::TrackLevelEnd(GameSetting::Num_Levels, LevelEnd::Quit, 0);
}

Routine QuitGameplayController::Leave()
{
    if (!GameSetting::isMiniEndLess())
    {
        const double breaks = TakeHeart();
        co_await Seconds{breaks};
    }
    GoToMap();
}
