/*
 * Shows goal, place and sound settings of a level that is paused, and offers the ways out of the
 * pause. Play resumes the level, spends the boosters chosen here and tells the level about them;
 * the cross resumes it and drops the choice. Restart and Quit open popups of their own and leave
 * this one open. The mark for a support message is set on opening and again at each event while
 * the popup is enabled.
 */
#include "levelflow/GamePauseController.h"

#include "data/GameData.h"
#include "foundation/AudioConstant.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nExtension.h"
#include "foundation/RunTitle.h"
#include "foundation/TableHospitals.h"
#include "gameplay/GameController.h"
#include "gameplay/UIGameplay.h"
#include "levelflow/ManageBoostLevel.h"
#include "popups/UIController.h"
#include "services/AIHelpServiceManager.h"

void GamePauseController::OnEnable()
{
    PopWindowsBase::OnEnable();
    EventManager::onCheckNotiMessageAIHelp += {this, &GamePauseController::CheckMessage};
    CheckMessage();
    PlayAnimShowButton();
}

void GamePauseController::OnDisable()
{
    // Takes away the same pair that OnEnable added; without it the event would go on calling a
    // popup that is closed.
    EventManager::onCheckNotiMessageAIHelp -= {this, &GamePauseController::CheckMessage};
    tween1.Kill();
    PopWindowsBase::OnDisable();
}

void GamePauseController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnPlay, &GamePauseController::OnClickBtnPlay);
    On(btnMusic, &GamePauseController::OnClickBtnMusic);
    On(btnSound, &GamePauseController::OnClickBtnSound);
    On(btnRestart, &GamePauseController::OnClickBtnRestart);
    On(btnQuit, &GamePauseController::OnClickBtnQuit);
    On(btnHelp, &GamePauseController::OnClickBtnHelp);
}

bool GamePauseController::OnBackKey()
{
    // The back key counts as Play and not as the cross, so it spends the chosen boosters.
    OnClickBtnPlay();
    return true;
}

void GamePauseController::UpdateUI()
{
    isMusicOn = AudioConstant::GetMusicVolume() > 0;
    isSoundOn = AudioConstant::GetSoundVolume() > 0;
    ShowVolumes();
    ShowPlace();
    ShowGoal();
    // The first booster decides for the whole panel: while it is locked, none can be chosen here.
    manageBoost->Object()->Active(LevelBooster::At(0).IsUnlocked());
}

void GamePauseController::ShowPlace()
{
    const auto& hospitals = GameConfigManager::Instance->tableHospitals.At(GameSetting::IDWorldMap);
    // Hospital numbers start at 1, so number 1 reads element 0. A number outside the table makes
    // at() throw.
    const std::string name = "MapNavigation/" + hospitals.at(GameSetting::IDHospital() - 1).Name;
    txtHospitalName->Term(name);
    // Runs with a title of their own show that; for the others RunTitle gives null and the level
    // number is shown with the hospital's name.
    if (const char* const run = RunTitle(GameSetting::Run))
        txtLevel->Term(run);
    else
        txtLevel->Term("LevelPause",
                       {{"0", std::to_string(GameData::OnGetLevel())}, {"1", I18nExtension::GetTextI18n(name)}});
}

void GamePauseController::ShowGoal()
{
    const int score = GameController::Instance->Score(), goal = GameController::Goal();
    barGoal->Object()->Active(goal > 0);
    txtGoal->Text(std::to_string(score) + " / " + std::to_string(goal));
    // A score of 150 for a goal of 100 gives 1.5 and is held at 1, while the text still reads "150
    // / 100". The divisor is at least 1, since a level without a goal gets here too, with its bar
    // hidden.
    barGoal->Value(std::min(1.f, static_cast<float>(score) / static_cast<float>(std::max(goal, 1))));
    if (const int type = GameSetting::Type; type >= 1 && type <= static_cast<int>(lstGoal.size()))
        imgGoal->Sprite(lstGoal[type - 1]);
}

void GamePauseController::ShowVolumes()
{
    imgMusic->Sprite(isMusicOn ? sprMusicOn : sprMusicOff);
    imgSound->Sprite(isSoundOn ? sprSoundOn : sprSoundOff);
}

void GamePauseController::CheckMessage()
{
    const auto support = AIHelpServiceManager::Instance;
    // Without the support service the button is hidden, which is why OnClickBtnHelp can use the
    // instance without asking.
    btnHelp->Object()->Active(static_cast<bool>(support));
    objMessage->Active(support && support->hasNewMessage);
}

void GamePauseController::OnClickBtnPlay()
{
    AudioManager::PlaySoundClickBtn();
    GameController::Instance->ResumeGame();
    CheckMinusBoost();
    UIGameplay::Instance->AnimUseBoost();
    EventManager::RaiseOnUsingBoostRocketEvent(); // also for those whose unlimited time began in the pause
    EventManager::RaiseOnUsingBoostDoctorSkillEvent();
    EventManager::RaiseOnUsingBoostSuperMachineEvent();
    Destroy();
}

void GamePauseController::CheckMinusBoost()
{
    // Both conditions count: a booster that is selected but was not chosen in this panel is not
    // spent here.
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
        if (const LevelBooster& booster = LevelBooster::At(slot); booster.selected && manageBoost->HasChosen(slot))
            booster.Spend("Using_Gameplay", "PopupGamepause", "GamePause");
}

void GamePauseController::OnClickBtnClose()
{
    AudioManager::PlaySoundClickClose();
    GameController::Instance->ResumeGame();
    manageBoost->Drop();
    Destroy();
}

void GamePauseController::OnClickBtnMusic()
{
    // The flag is flipped by hand, not read back, so it has to change together with the setting;
    // UpdateUI is what takes it from the real volume.
    isMusicOn = !isMusicOn;
    AudioConstant::SwitchMusic();
    ShowVolumes();
    AudioManager::PlaySoundClickBtn();
}

void GamePauseController::OnClickBtnSound()
{
    isSoundOn = !isSoundOn;
    AudioConstant::SwitchSound();
    ShowVolumes();
    AudioManager::PlaySoundClickBtn();
}

void GamePauseController::OnClickBtnRestart()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIRestartGameplay();
}

void GamePauseController::OnClickBtnQuit()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIQuitGameplay();
}

void GamePauseController::OnClickBtnHelp()
{
    AudioManager::PlaySoundClickBtn();
    AIHelpServiceManager::Instance->Answer();
}

void GamePauseController::PlayAnimShowButton()
{
    constexpr float kFrom = 230;
    // The resting place has to be read before the group is moved. With x at 40 the group starts at
    // 270 and slides back to 40.
    const Vec2 home = groupButton->Offset();
    groupButton->Offset({home.x + kFrom, home.y});
    tween1 = SlideToOffset(groupButton, home, 0.5f).Curve(Ease::OutBack);
}
