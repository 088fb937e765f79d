/*
 * Loads the menu, the map or the level and decides when the loaded scene may take over. Each load
 * goes through loadingScene: a routine waits until it reaches 0.9, and a separate call to Allow
 * lets it in. For a map the bar first runs to its end, and ChooseMap has put a scene that can't be
 * opened aside beforehand. At the first login the level is loaded instead, and it is let in once
 * isLoadedGameplay has been seen.
 */
#include "startup/SceneLoadingHandle.h"

#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/MonoExtensions.h"
#include "foundation/NotBuilt.h"
#include "popups/MobileBlur.h"
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"
#include "startup/DownloadBundle.h"
#include "startup/DownloadBundleHospital.h"
#include "startup/MenuController.h"
#include "startup/SceneName.h"
#include "tutorial/TutorialManage.h"

namespace
{
// Scenes are also loaded where there is no menu; the bar is then left out and loading goes on.
void RaiseBar(float progress)
{
    if (MenuController::Instance)
        MenuController::Instance->UpdateProgress(progress);
}

// Empty where the pack isn't there, or there is no such hospital.
std::shared_ptr<Pack> OpenPack(int hospital)
{
    const auto* const hospitals = GameConfigManager::Instance->tableHospitals.Find(GameSetting::IDWorldMap);
    const HospitalItemData* row = nullptr;
    if (hospitals)
        for (const HospitalItemData& candidate : *hospitals)
            if (candidate.ID == hospital)
                row = &candidate;
    return row ? DownloadBundleHospital::Open(*row) : nullptr;
}

void OpenMapOfPack()
{
    // A built-in map needs no pack and leaves at once. For the others both the pack and its scene
    // must be there; if either isn't, the hospital's ID and the scene's name are set back
    // together, so that they go on naming the same map.
    const int hospital = GameSetting::IDHospital();
    if (hospital <= SceneName::kLastBuiltInMap)
        return;
    DownloadBundle::assetBundleHos.reset(); // before its file is opened anew
    DownloadBundle::assetBundleHos = OpenPack(hospital);
    if (DownloadBundle::assetBundleHos && Scenes::Exists(GameSetting::CurrentSceneMap))
        return;
    GameSetting::IDHospital(SceneName::kLastBuiltInMap);
    GameSetting::CurrentSceneMap = SceneName::SCENE_MAP + std::to_string(SceneName::kLastBuiltInMap);
}
}

// The pack comes first because it may change the very name that is tested next. Map 1 is the last
// resort for a name that has no scene.
void SceneLoadingHandle::ChooseMap()
{
    OpenMapOfPack();
    if (Scenes::Exists(GameSetting::CurrentSceneMap))
        return;
    NotBuilt(GameSetting::CurrentSceneMap);
    GameSetting::CurrentSceneMap = SceneName::SCENE_MAP + std::string("1");
}

void SceneLoadingHandle::OpenMap(int hospital)
{
    constexpr int kLast = 6;
    TutorialManage::StopOnTutorials();
    GameSetting::Run = RunKind::Normal;
    MobileBlur::Clear();
    UIController::Instance->PopupInReloadCanvas();
    UIController::Instance->ClearAllPopWindows();
    // A number past the last hospital opens the last one: 9 becomes 6, while 4 stays 4.
    GameSetting::IDHospital(std::min(hospital, kLast));
    GameSetting::GetCurrentSceneMap();
    ChooseMap();
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap);
}

void SceneLoadingHandle::OnDestroy()
{
    // Only the registered handle clears Instance; an older one that is destroyed late mustn't wipe
    // out its successor.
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
    // The scene counts as loaded from 0.9 on, so the loop mustn't wait for 1 before calling Allow.
    while (loadingScene.Progress() < 0.9f)
        co_await NextFrame{};
    loadingScene.Allow();
}

void SceneLoadingHandle::CheckFirstTimePlayGame()
{
    ByteBrewTracking::CustomEventTracking("StartLoadSceneMap");
    // A returning player goes to the map, with the time recorded once it is let in. At the first
    // login the level's scene is loaded without being allowed in, as LoadToSceneGameplay passes
    // false for both flags.
    if (!isFirstTimeLogin)
        return LoadToSceneMap(true, DataManager::RecordTimePlayed);
    GameSetting::isCheckAutoShowPopup = false;
    RaiseBar(GameSetting::_currentProcessValue);
    LoadToSceneGameplay();
}

void SceneLoadingHandle::LoadToSceneMap(bool isAllowActiveScene, std::function<void()> onLoaded)
{
    UIController::isLoadingScene = true;
    // At the first login no map is loaded. The call only starts the repeated check that lets the
    // level in.
    if (isFirstTimeLogin)
    {
        loadToGameplay = MonoExtensions::EverySecond(this, &SceneLoadingHandle::CheckLoadedGameplay);
        return;
    }
    RaiseBar(GameSetting::_currentProcessValue);
    ChooseMap();
    StartRoutine(IEOnLoadScene(GameSetting::CurrentSceneMap, isAllowActiveScene, std::move(onLoaded), true));
    // Let go of first, as a plain assignment would load the file while the old bundle is still
    // held.
    DownloadBundle::assetBundleFashion.reset();
    DownloadBundle::assetBundleFashion = DownloadBundle::LoadBundle("fashion");
    ConnectDB::LoadDataDecorate();
}

void SceneLoadingHandle::LoadToSceneGameplay()
{
    StartRoutine(IEOnLoadScene(SceneName::SCENE_GAMEPLAY, false, {}, false));
}

void SceneLoadingHandle::CheckLoadedGameplay()
{
    // The flag is read and cleared in one step, so the repeated check acts once for each time it
    // is set.
    if (std::exchange(isLoadedGameplay, false))
        AllowActiveScene();
}

// The name and the callback are taken by value because the routine goes on after its caller has
// returned; a reference to a temporary would dangle after the first wait.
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
    // The bar runs evenly from its starting value to 1 within kSeconds: from 0.6 it is at 0.8
    // halfway. The scene is let in only at the end, and onLoaded comes after that.
    tweener = TweenNumber(Ref<Entity>(this), GameSetting::_currentProcessValue, 1, kSeconds, RaiseBar);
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
    // The flag is cleared and the check stopped inside the delayed call, not before it, so the
    // first login lasts until the level is really let in. Later calls take the short way above.
    const auto allow = [this]
    {
        isFirstTimeLogin = false;
        loadToGameplay.Stop();
        loadingScene.Allow();
    };
    MonoExtensions::InvokeSafe(Ref<Component>(this), allow, 1);
}
