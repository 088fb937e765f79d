/*
 * Takes the player from the loading scene to the first map, with gates on the way that can each
 * hold the start back. OnFirstFrame stops at the update notice if there is a version to tell of;
 * otherwise GoOn either asks for agreement or calls StartGame. StartGame loads the saved data and
 * starts the services, and only then lets Initialize hand over to SceneLoadingHandle. That one
 * reports back through UpdateProgress by way of Instance, which is set while this component is
 * enabled.
 */
#include "startup/MenuController.h"

#include "core/Random.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "data/PurchaseKeys.h"
#include "downloads/SceneName.h"
#include "foundation/CheatQA.h"
#include "foundation/ConnectDB.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nManager.h"
#include "foundation/Services.h"
#include "map/SceneLoadingHandle.h"
#include "popups/UIController.h"
#include "server/APIServerManager.h"
#include "services/AIHelpServiceManager.h"
#include "services/ByteBrewTracking.h"
#include "services/DeviceNotification.h"
#include "services/MaxController.h"
#include "services/MyFirebaseTracking.h"
#include "startup/PrivacyPolicyController.h"
#include "store/IAPController.h"

namespace
{
// Counts from 0: 1 January gives 0 and 1 February gives 31. Both ends of the difference are
// midnights, so the time of day doesn't matter.
int DayOfYear(DateTime day)
{
    return static_cast<int>((day.Midnight() - DateTime(day.Year(), 1, 1)) / (24 * 60 * 60));
}
}

void MenuController::OnCreate()
{
    GameSetting::STATE_GAME = StateGame::MAINMENU;
    Services::Start();
    DeviceNotification::GetLastLocalNotificationEnum();
}

void MenuController::OnEnable()
{
    Instance = Ref<MenuController>(this);
    ByteBrewTracking::TrackStartScene();
}

void MenuController::OnFirstFrame()
{
    UpdateProgress(GameSetting::_currentProcessValue); // where the loading scene left it
    if (DataManager::GetDataModel().common.GetString("type_user", "").empty())
        CheckNextDay();
    // The notice replaces the start of the game rather than lying over it: this returns before
    // GoOn, and the notice's own later button calls GoOn instead.
    if (GameSetting::strState == "ON" && GameConstan::CompareString(GameConstan::AppVersion, GameSetting::strVersion))
    {
        ObjUpdate->Object()->Active(true);
        ObjUpdate->ShowInfo(GameSetting::strForce);
        return;
    }
    GoOn();
    CheckUpdateVer200();
    GameSetting::idMC(Random::Int(1, 6));
    DataManager::GetDataModel().iap.SetInt(DataKey::IAPKey::FirstStepShowPopupNoAds, 0);
}

void MenuController::GoOn()
{
    if (PrivacyPolicyController::MustAsk())
        UIController::InitUIPrivacyPolicy(); // which starts the game
    else
        StartGame();
}

// Reached from GoOn or, where the player had to agree first, from the agree button. The data is
// loaded before Initialize because that begins the loading of a scene. The two services are
// optional and are passed over if they have no instance.
void MenuController::StartGame()
{
    GameSetting::Num_Levels = GameData::OnGetLevel();
    IAPController::DoInit();
    ConnectDB::LoadDataGame();
    ConnectDB::LoadBoostData();
    if (MaxController::Instance)
        MaxController::Instance->DoInit();
    if (AIHelpServiceManager::Instance)
        AIHelpServiceManager::Instance->DoInit();
    CheckOpenTestButton();
    Initialize();
    ByteBrewTracking::CustomEventTracking("StartLoadMap");
    ByteBrewTracking::TrackUserOpenToCompleteLevel1(1);
    // The click is tracked before all notifications are cancelled.
    DeviceNotification::TrackLastLocalNotificationClick();
    DeviceNotification::CancelAll();
    APIServerManager::Begin();
}

// The scene's name is made from the hospital's ID, so it has to be set before the handle is
// called. The handle may still put another name there if that map can't be opened.
void MenuController::Initialize()
{
    ByteBrewTracking::TrackCompleteScene();
    GameSetting::CurrentSceneMap = SceneName::SCENE_MAP + std::to_string(GameSetting::IDHospital());
    SceneLoadingHandle::Instance->CheckFirstTimePlayGame();
}

void MenuController::CheckNextDay()
{
    constexpr const char* kLastDay = "CurrentDayActive";
    const DateTime now = DateTime::LocalNow();
    if (Preferences::HasKey(kLastDay))
    {
        // Without a saved day there is nothing to compare, and today is merely stored. If the
        // saved day has the same number as today, all is left alone; otherwise the session count
        // starts again at 1 and the time played is dropped before today is stored.
        DateTime last;
        if (!DateTimeUtils::TryParseExactFormat(Preferences::GetString(kLastDay), last) ||
            DayOfYear(last) == DayOfYear(now))
            return;
        Preferences::SetInt("session_count", 1);
        Preferences::DeleteKey("time_playing");
    }
    Preferences::SetString(kLastDay, DateTimeUtils::ToStringFormatExact(now));
}

// Players who had won and built all there was before the fourth hospital came get it now. For others it opens when they
// have built the third one, which leads them there.
void MenuController::CheckUpdateVer200()
{
    constexpr SavedInt kDone{"UpdateVersion200"};
    // kDone() reads the saved number and kDone(1) writes it. The mark is set only once all
    // conditions hold, so a player who doesn't meet them yet is checked again at a later start.
    if (kDone() != 0 || GameData::OnGetLevel() != 161 || DataManager::GetDataHospital(3).CompleteStar3() != 1)
        return;
    kDone(1);
    DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked(4);
}

void MenuController::CheckOpenTestButton()
{
    ConnectDB::LoadInfoTestButton();
    if (CheatQA::Instance)
        CheatQA::Instance->isDebugAndroid = GameSetting::StateTestButton == 1 || CheatQA::IsTestDevice();
    MyFirebaseTracking::SetUserProperties("IS_DEBUB_USER", "0");
}

void MenuController::UpdateProgress(float percent)
{
    // A value that isn't above the present one is dropped. Loading steps may thus report the same
    // starting value again without pulling the bar back.
    if (percent <= progressBar->Value())
        return;
    if (percent >= GameSetting::_currentProcessValue)
        isPauseChangeOutline = true;
    progressBar->Value(percent);
    // The cast cuts off the fraction, so 0.456 shows as 45%.
    const int shown = static_cast<int>(percent * 100);
    txtPercent->Text(I18nManager::GetTextI18n("Loading_process") + std::to_string(shown) + "%");
}
