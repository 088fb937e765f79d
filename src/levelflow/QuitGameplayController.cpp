#include "levelflow/QuitGameplayController.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "hospital/GameData.h"
#include "minigames/PullPinGameController.h"
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"
#include "tutorial/TutorialManage.h"

using LevelEnd = MyFirebaseTracking::LevelEnd;

void QuitGameplayController::UpdateUI()
{
    txtContent->Term(GameSetting::STATE_GAME == StateGame::MINIGAME ? "MiniGame/Quitgame" : "Quit_warning");
}

void QuitGameplayController::OnClickBtnQuit()
{
    AudioManager::PlaySoundClickBtn();
    if (!WarnOfRace(EventRacingWarning::Kind::Quit))
        QuitGame();
}

void QuitGameplayController::QuitGame()
{
    if (GameSetting::STATE_GAME == StateGame::MINIGAME)
        return QuitMiniGame();
    BeginToLeave();
    StartRoutine(Leave());
    MyFirebaseTracking::TrackLevelEnd(GameSetting::Num_Levels, LevelEnd::Quit, 0);
}

Routine QuitGameplayController::Leave()
{
    if (!GameSetting::isMiniEndLess())
    {
        TakeHeart();
        co_await Seconds{kHeartSeconds};
    }
    GoToMap();
}

void QuitGameplayController::QuitMiniGame()
{
    AudioManager::UnPauseAllMusic(true);
    TutorialManage::StopOnTutorials();
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap);
    if (PullPinGameController::Instance)
    {
        PullPinGameController::Instance->Object()->Destroy();
        GameSetting::STATE_GAME = StateGame::None;
    }
    MyFirebaseTracking::TrackLevelEndMinigame(GameSetting::IDMiniGame, LevelEnd::Quit, 0);
    ByteBrewTracking::CustomEventTracking("QuitMiniGame", {{"Level", std::to_string(GameSetting::LevelMiniGame)},
                                                           {"IDMiniGame", std::to_string(GameSetting::IDMiniGame)}});
    OnHide(false);
}
