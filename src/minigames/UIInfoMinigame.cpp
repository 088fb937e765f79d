/*
 * Offers a mini-game with its rewards and handles the choice to play or skip. UpdateUI prepares
 * the picture and clears the replay flag that the win popup reads later, and SetData fills in the
 * amounts. Play opens the level and hides the popup. Skip closes it, updates the map's hub, stores
 * the skip and then lets tutorials start. Report sends both choices, and the win popup uses it for
 * its own events.
 */
#include "minigames/UIInfoMinigame.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "map/MapButtonController.h"
#include "minigames/MiniGamePay.h"
#include "minigames/UIGameWinPullPin.h"
#include "popups/MobileBlur.h"
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"
#include "storage/Preferences.h"
#include "tutorial/TutorialManage.h"

namespace
{
bool IsFirstScene()
{
    return GameSetting::PinMode == 0 && GameSetting::PinLevel == 1;
}
}

void UIInfoMinigame::OnCreate()
{
    PopWindowsBase::OnCreate();
    nurse->LoadIndexSkin(false, false, 0);
}

void UIInfoMinigame::UpdateUI()
{
    GameSetting::isCompleted = false; // what is offered pays
    const bool second = GameConfigManager::Instance->tableGameConfig.ControlMiniGame_ABTest != 0;
    // The variant matters just for pins, which have two pictures; mode 0 has one.
    _imgMini->Sprite(GameSetting::PinMode == 0 ? sprMiniASMR : sprMiniPullPin.at(second ? 1 : 0));
    // Both start hidden, and OnFirstFrame shows one of them half a second later: bbMinigame for
    // level 1 of mode 0, _bb otherwise.
    _bb->Active(false);
    bbMinigame->Active(false);
    if (MapButtonController::Instance && MapButtonController::Instance->Object()->ActiveInTree())
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void UIInfoMinigame::OnFirstFrame()
{
    constexpr double kSpeaks = 0.5;
    Later("Speak", kSpeaks, [this] { (IsFirstScene() ? bbMinigame : _bb)->Active(true); });
}

void UIInfoMinigame::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnPlay, &UIInfoMinigame::ClickPlay);
    On(btnSkip, &UIInfoMinigame::ClickSkip);
}

void UIInfoMinigame::SetData()
{
    // The win popup takes its pay from the same function, so a change there alters both the
    // promise and the payment.
    const MiniGamePay pay = MiniGamePay::OfLevel();
    txtRewardCoins->Text(std::to_string(pay.coins));
    txtRewardGems->Text(std::to_string(pay.gems));
}

void UIInfoMinigame::Report(const std::string& event)
{
    // A first win raises this counter before it reports. If playing was reported with 4, the win
    // goes out with 5.
    const int next = DataManager::m_DataCurrency().TotalLevelMiniGamePullPin();
    ByteBrewTracking::CustomEventTracking(
        event, {{"Level", std::to_string(GameSetting::Num_Levels)}, {"LevelMinigame", std::to_string(next)}});
}

void UIInfoMinigame::ClickPlay()
{
    AudioManager::PlaySoundClickPlay();
    MobileBlur::Clear();
    UIController::InitMiniGameLevel();
    OnHide(true);
    Report("PlayMiniGame");
}

void UIInfoMinigame::ClickSkip()
{
    OnClickBtnClose();
    if (const auto hub = MapButtonController::Instance)
    {
        hub->isPlayMiniGame = false;
        hub->SetUISkipMiniGame();
    }
    RememberSkip();
    CheckShowTutorial();
    if (ByteBrewTracking::step == 31)
        ByteBrewTracking::TrackUserOpenToCompleteLevel1(32);
    Report("SkipMiniGame");
}

void UIInfoMinigame::RememberSkip()
{
    const int level = GameData::OnGetLevel();
    const std::string hospital = std::to_string(GameSetting::IDHospital()), count = "countSkip" + hospital;
    DataCommon& common = DataManager::GetDataModel().common;
    // A skip passes the offer just as a win does.
    UIGameWinPullPin::SetKeyWinMiniGame();
    // Both keys are kept per hospital: for hospital 2 they are countSkip2 and LevelSkip2. The
    // count grows with each skip, while the level is overwritten by the latest one.
    common.SetInt(count.c_str(), common.GetInt(count.c_str()) + 1);
    common.SetInt(("LevelSkip" + hospital).c_str(), level);
}

void UIInfoMinigame::CheckShowTutorial()
{
    // With a tutorial manager, the second check is handed over as a callback of the visit
    // tutorial.
    if (TutorialManage::Instance)
        TutorialManage::InitStepTutorial(true, TutorialOccasion::Visit, CheckShowTutorialType1);
    else
        CheckShowTutorialType1();
}

void UIInfoMinigame::CheckShowTutorialType1()
{
    // Checks the manager again because this is also called directly when there is none, and then
    // it does nothing.
    if (TutorialManage::Instance && Preferences::HasKey("SkipMiniLevel1"))
        TutorialManage::InitStepTutorial(true, TutorialOccasion::Begin);
}
