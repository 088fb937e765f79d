/*
 * Loads the menu, the map or the first level and lets it appear when its time has come. Before a
 * map loads, its hospital's pack is unpacked if need be, and ChooseMap settles which map can
 * really be opened. loadingScene carries the load from one routine to the next until Allow is
 * called on it. For a new player CheckFirstTimePlayGame loads the level, LoadToSceneMap then only
 * polls isLoadedGameplay, and AllowActiveScene lets the level in. OpenMap is a separate way that
 * ends what is open and runs on UIController.
 */
#include "map/SceneLoadingHandle.h"

#include "data/DataManager.h"
#include "downloads/DownloadBundle.h"
#include "downloads/DownloadBundleHospital.h"
#include "downloads/SceneName.h"
#include "foundation/AbsentHospital.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "foundation/LogMissing.h"
#include "foundation/MonoExtensions.h"
#include "foundation/TableHospitals.h"
#include "map/HospitalWay.h"
#include "map/MapController.h"
#include "popups/MobileBlur.h"
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"
#include "startup/MenuController.h" // upwards: fills the first screen's bar
#include "tutorial/TutorialManage.h"

namespace
{
void RaiseBar(float progress)
{
    if (MenuController::Instance)
        MenuController::Instance->UpdateProgress(progress);
}

// On a new device and after an update a pack that comes with the game has yet to be unpacked.
bool BeginToUnpack()
{
    // True only when a fetch was really queued, so callers wait for nothing if the pack is
    // current, isn't shipped or has no row.
    const HospitalItemData* const row = HospitalWay::FindRow(GameSetting::IDHospital());
    const auto queue = DownloadBundleHospital::Instance;
    if (!queue || !row || !DownloadBundleHospital::IsInPack(*row) || !PackQueue::IsShipped(row->Link1And) ||
        DownloadBundleHospital::IsCurrent(*row))
        return false;
    queue->Fetch(*row);
    return true;
}

// False as well once it has given up.
bool Unpacks()
{
    // The queue isn't tested here, as both callers ask only after BeginToUnpack has found it.
    const auto queue = DownloadBundleHospital::Instance;
    return queue->itemDownloading && queue->dicNeedDown.Contains(GameSetting::IDHospital());
}

void OpenMapOfPack()
{
    const int hospital = GameSetting::IDHospital();
    const HospitalItemData* const row = HospitalWay::FindRow(hospital);
    DownloadBundle::assetBundleHos.reset(); // before its file is opened anew
    if (hospital <= SceneName::kLastBuiltInMap)
        return;
    DownloadBundle::assetBundleHos = row ? DownloadBundleHospital::Open(*row) : nullptr;
    // A pack that opens is not enough: the scene must exist as well, or the last built-in map
    // stands in.
    if (DownloadBundle::assetBundleHos && Scenes::Exists(GameSetting::CurrentSceneMap))
        return;
    // Both are noted before the scene name is worked out again, so that the name can follow the
    // hospital that stands in.
    AbsentHospital::own = hospital;
    AbsentHospital::instead = SceneName::kLastBuiltInMap;
    GameSetting::GetCurrentSceneMap();
    MapController::CanShowPopupNaviDownload = true; // where his own can be fetched
}

// Whatever was open before ends, and nothing new comes up until the map is there.
Routine OpenMapOnceUnpacked()
{
    constexpr float kLongest = 30; // seconds that the screen is blocked
    if (BeginToUnpack())
    {
        UIController::isLoadingScene = true;
        UIController::InitUILoading(kLongest);
        while (Unpacks())
            co_await NextFrame{};
        UIController::DestroyLoading();
        UIController::isLoadingScene = false;
    }
    // Comes after the wait, because ChooseMap opens the very pack that is being unpacked.
    SceneLoadingHandle::ChooseMap();
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap);
}
}

void SceneLoadingHandle::ChooseMap()
{
    OpenMapOfPack();
    if (Scenes::Exists(GameSetting::CurrentSceneMap))
        return;
    // Last resort when even the chosen name has no scene: the first map.
    LogMissing(GameSetting::CurrentSceneMap);
    GameSetting::CurrentSceneMap = SceneName::SCENE_MAP + std::string("1");
}

void SceneLoadingHandle::OpenMap(int hospital)
{
    TutorialManage::StopOnTutorials();
    GameSetting::Run = RunKind::Normal;
    MobileBlur::Clear();
    UIController::Instance->PopupInReloadCanvas();
    UIController::Instance->ClearAllPopWindows();
    UIController::Instance->imgOverlay->Active(false); // of something that was under way
    // Capped, so that a save which points beyond the last hospital still leads to one that exists.
    GameSetting::IDHospital(std::min(hospital, Hospitals::kLast));
    GameSetting::GetCurrentSceneMap();
    // Runs on UIController because this function is static and has no component of its own to
    // carry a routine.
    UIController::Instance->StartRoutine(OpenMapOnceUnpacked());
}

void SceneLoadingHandle::OnDestroy()
{
    // The handle of the next scene may have registered already; the old one must not wipe that
    // entry as it goes.
    if (Instance == Ref<SceneLoadingHandle>(this))
        Instance = {};
}

void SceneLoadingHandle::LoadSceneMainMenu()
{
    StartRoutine(OpenMenu());
}

Routine SceneLoadingHandle::OpenMenu()
{
    loadingScene = LoadScene(SceneName::SCENE_MAINMENU);
    // From 0.9 on the scene counts as loaded; the switch itself waits for Allow.
    while (loadingScene.Progress() < 0.9f)
        co_await NextFrame{};
    loadingScene.Allow();
}

void SceneLoadingHandle::CheckFirstTimePlayGame()
{
    ByteBrewTracking::CustomEventTracking("StartLoadSceneMap");
    if (!isFirstTimeLogin)
        return LoadToSceneMap(true, DataManager::RecordTimePlayed);
    // A new player's level is loaded ahead but not allowed yet; that is left to AllowActiveScene.
    GameSetting::isCheckAutoShowPopup = false;
    RaiseBar(GameSetting::_currentProcessValue);
    LoadToSceneGameplay();
}

void SceneLoadingHandle::LoadToSceneMap(bool isAllowActiveScene, std::function<void()> onLoaded)
{
    UIController::isLoadingScene = true;
    if (isFirstTimeLogin)
    {
        // No map is loaded on this way; once a second it is checked whether the level may appear.
        loadToGameplay = MonoExtensions::EverySecond(this, &SceneLoadingHandle::CheckLoadedGameplay);
        return;
    }
    RaiseBar(GameSetting::_currentProcessValue);
    StartRoutine(LoadMap(isAllowActiveScene, std::move(onLoaded)));
    // Released first, since a plain assignment would load the new bundle while the old one is
    // still held.
    DownloadBundle::assetBundleFashion.reset();
    DownloadBundle::assetBundleFashion = DownloadBundle::LoadBundle("fashion");
    ConnectDB::LoadDataDecorate();
}

Routine SceneLoadingHandle::LoadMap(bool isAllowActiveScene, std::function<void()> onLoaded)
{
    if (BeginToUnpack())
        while (Unpacks())
            co_await NextFrame{};
    ChooseMap();
    StartRoutine(IEOnLoadScene(GameSetting::CurrentSceneMap, isAllowActiveScene, std::move(onLoaded), true));
}

void SceneLoadingHandle::LoadToSceneGameplay()
{
    StartRoutine(IEOnLoadScene(SceneName::SCENE_GAMEPLAY, false, {}, false));
}

void SceneLoadingHandle::CheckLoadedGameplay()
{
    // The flag is cleared as it is read: AllowActiveScene acts only a second later, and a tick in
    // between would otherwise call it again.
    if (std::exchange(isLoadedGameplay, false))
        AllowActiveScene();
}

Routine SceneLoadingHandle::IEOnLoadScene(std::string sceneName, bool isAllowActiveScene,
                                          std::function<void()> onLoaded, bool isShowLoading)
{
    loadingScene = LoadScene(sceneName);
    while (loadingScene.Progress() < 0.9f)
        co_await NextFrame{};
    if (isShowLoading)
        ShowLoading(isAllowActiveScene, std::move(onLoaded));
}

void SceneLoadingHandle::ShowLoading(bool isAllowActiveScene, std::function<void()> onLoaded)
{
    constexpr float kSeconds = 1;
    tweener = TweenNumber(Ref<Entity>(this), GameSetting::_currentProcessValue, 1, kSeconds, RaiseBar);
    // The bar runs from its present value to full in one second, and only then may the scene
    // appear. Without isAllowActiveScene it stays loaded and waits, though onLoaded runs all the
    // same.
    tweener.Curve(Ease::Linear)
        .OnEnd(
            [this, isAllowActiveScene, onLoaded = std::move(onLoaded)]
            {
                RaiseBar(1);
                if (isAllowActiveScene)
                    loadingScene.Allow();
                if (onLoaded)
                    onLoaded();
            });
}

void SceneLoadingHandle::AllowActiveScene()
{
    if (!isFirstTimeLogin)
        return loadingScene.Allow();
    const auto allow = [this]
    {
        isFirstTimeLogin = false;
        loadToGameplay.Stop();
        loadingScene.Allow();
    };
    // A second's delay applies to the new player only; the polling stops together with the flag,
    // so later calls take the direct way above.
    MonoExtensions::InvokeSafe(Ref<Component>(this), allow, 1);
}
