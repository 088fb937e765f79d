/*
 * Decides what Play leads to and starts runs that may take place in another hospital. Play goes to
 * the endless level once the hospital's levels are used up, otherwise to a mini-game or the next
 * level. Emergency rushes and endless mini-games share OpenRun, which makes sure of the map first,
 * then sets the hospital, prepares the run and loads the scene.
 */
#include "map/LevelEntry.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "downloads/DownloadBundle.h"
#include "downloads/DownloadBundleHospital.h"
#include "downloads/SceneName.h"
#include "events/EventEmergencyRushManager.h" // upwards: the rush says in which hospital it is
#include "foundation/AbsentHospital.h"
#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableHospitals.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "map/HospitalWay.h"
#include "map/MiniGameOffer.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "scene/Pack.h"
#include "scene/Scenes.h"
#include "services/ByteBrewTracking.h"

namespace
{
const GameConfigManager& Config()
{
    return *GameConfigManager::Instance;
}

// Whether the map can be opened. A pack that it needs is open from then on, beside that of the current hospital.
bool FindMap(int hospital, std::shared_ptr<Pack>& pack)
{
    const std::string id = std::to_string(hospital);
    const bool other = hospital != GameSetting::IDHospital();
    // A pack is opened only for another hospital beyond the built-in maps. One without a table row
    // counts as not there. In the other cases it is enough that the scene exists.
    if (other && hospital > SceneName::kLastBuiltInMap)
    {
        const HospitalItemData* const row = HospitalWay::FindRow(hospital);
        pack = row ? DownloadBundleHospital::Open(*row) : nullptr;
        return pack != nullptr;
    }
    return Scenes::Exists(SceneName::SCENE_MAP + id);
}

Analytics::Parameters ReportOf(int level)
{
    return {{"Level", std::to_string(level)}, {"Hospital", std::to_string(GameSetting::IDHospital())}};
}
}

void LevelEntry::OpenLevelStart()
{
    UIController::InitUISellectLevel();
    TopbarManager::Instance->ResetDefault();
}

void LevelEntry::ClickBtnPlay()
{
    const int level = GameData::OnGetLevel();
    // The last level itself is still a normal one: with a total of 30, level 30 is played as such
    // and level 31 leads to the endless level.
    if (GameSetting::TotalLevelHos(GameSetting::IDHospital()) < level)
        return ClickBtnPlayEndLessLevel();
    AudioManager::PlaySoundClickPlay();
    if (isPlayMiniGame)
        PlayMiniGame(level);
    else
        PlayLevel(level);
}

void LevelEntry::PlayMiniGame(int level)
{
    GameSetting::Run = RunKind::Normal;
    ConnectDB::LoadInfoMiniGamePullPin(MiniGameOffer::GameFor(level));
    UIController::InitUIInfoMinigame();
    auto report = ReportOf(level);
    report["LevelMiniGame"] = std::to_string(DataManager::m_DataCurrency().TotalLevelMiniGamePullPin());
    ByteBrewTracking::CustomEventTracking("ClickMiniGame", report);
}

void LevelEntry::PlayLevel(int level)
{
    LevelPreparation::Normal(level);
    GameSetting::collectedKey = 0;
    // From this level on the upgrade popup comes first; below it the level's scene is loaded at
    // once.
    if (level >= Config().tableLevelUnlockFeature.Level_unlock_Upgrade)
        UIController::InitUIUpgrade();
    else
        UIController::CreatLoadingSceneGameplay(OpenLevelStart);
    ByteBrewTracking::CustomEventTracking("ClickBtnPlayMap", ReportOf(level));
}

void LevelEntry::ClickBtnPlayEndLessLevel()
{
    AudioManager::PlaySoundClickPlay();
    LevelPreparation::EndLess(GameSetting::IDHospital());
    if (Config().tableGameConfig.ControlUpgrade_ABTest != 0)
        UIController::InitUIUpgrade();
    else
        UIController::CreatLoadingSceneGameplay(OpenLevelStart);
}

bool LevelEntry::StartEmergencyRush()
{
    return OpenRun(EventEmergencyRushManager::IDEvent(), LevelPreparation::EmergencyRush);
}

bool LevelEntry::StartMiniEndLess(int hospital)
{
    // Read before OpenRun, which changes the hospital's id. While the player is away already,
    // `own` still names the real home, so a second run doesn't take the first one's hospital for
    // it.
    const int home = AbsentHospital::own != 0 ? AbsentHospital::own : GameSetting::IDHospital();
    if (!OpenRun(hospital, LevelPreparation::MiniEndLess))
        return false;
    GameSetting::IDMiniGameHosEndLess = home;
    if (hospital == home)
        return true;
    // OpenRun has stored the run's hospital, so home is put back. From home 2 into a run in 5, the
    // stored id ends as 2, `own` as 2 and `instead` as 5.
    GameSetting::IDHospital(home); // it stays the saved one, for whoever ends the game during the run
    AbsentHospital::own = home;
    AbsentHospital::instead = hospital;
    return true;
}

// Nothing has changed where it returns false.
bool LevelEntry::OpenRun(int hospital, void (*prepare)())
{
    std::shared_ptr<Pack> pack;
    if (!FindMap(hospital, pack))
        return false;
    // No pack here means that the map needs no other one, so the pack held now stays.
    if (pack)
        DownloadBundle::assetBundleHos = std::move(pack);
    GameSetting::IDHospital(hospital);
    // Runs after the id is set and before the scene is chosen, so that both see the run's
    // hospital.
    prepare();
    GameSetting::GetCurrentSceneMap();
    UIController::CreatLoadingScene(
        GameSetting::CurrentSceneMap,
        []
        {
            GameSetting::isCheckAutoShowPopup = true;
            UIController::InitUIUpgrade();
        },
        true, false);
    return true;
}
