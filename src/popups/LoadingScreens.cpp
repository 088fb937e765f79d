/*
 * Puts up two kinds of covering screens. Scene changes all pass through Change, which sets
 * isLoadingScene and gives the loading screen a wrapped callback: it clears the flag, cleans up
 * after the map and then runs the caller's own. While the flag is set, further changes are dropped
 * together with their callbacks. The blocking screen for an answer is separate: it is kept here,
 * and each request replaces it.
 */
#include "popups/LoadingScreens.h"

#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "popups/LoadSocial.h"
#include "popups/LoadingController.h"
#include "popups/MobileBlur.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"

namespace
{
Ref<GameObject> loading; // what blocks the screen now

// Whatever was still open there would lie over what comes now.
void ForgetMap()
{
    UIController::Instance->ClearAllPopWindows();
    MobileBlur::Clear();
}

void Change(const std::string& sceneName, std::function<void()> onHide, bool isAllowActiveScene, bool showTips)
{
    LoadingScreens::isLoadingScene = true;
    const auto cover = UIController::Instance->AddScreen(UIConstants::UILoading)->Get<LoadingController>();
    cover->ShowTips(showTips);
    // Whether the change starts from the map is noted now, because the state of the game may be
    // another one by the time the callback runs.
    cover->LoadNextScene(
        sceneName,
        [onHide = std::move(onHide), fromMap = GameSetting::STATE_GAME == StateGame::MAP]
        {
            LoadingScreens::isLoadingScene = false; // also where there was no such scene
            if (fromMap)
                ForgetMap();
            // Comes after ForgetMap, or a popup that the caller opens here would be closed again
            // at once.
            if (onHide)
                onHide();
        },
        isAllowActiveScene);
}

void LoadMiniGame(const std::string& sceneName, std::function<void()> onHide)
{
    AudioManager::Sound_Load_MiniGame();
    if (!LoadingScreens::isLoadingScene)
        Change(sceneName, std::move(onHide), true, false);
}
}

void LoadingScreens::CreatLoadingScene(const std::string& sceneName, Callback onHideLoadingCallBack,
                                       bool isAllowActiveScene, bool showTips)
{
    // Asked before anything else happens, so that a dropped request does not stop the music of the
    // change under way.
    if (isLoadingScene)
        return;
    ConnectDB::LoadDataDecorate();
    AudioManager::StopAllMusic();
    Change(sceneName, std::move(onHideLoadingCallBack), isAllowActiveScene, showTips);
}

void LoadingScreens::CreatLoadingSceneGameplay(Callback onHideLoadingCallBack)
{
    if (isLoadingScene)
        return;
    AudioManager::StopAllMusic();
    Change("SceneGameplay", std::move(onHideLoadingCallBack), true, true);
}

void LoadingScreens::CreatLoadingSceneMiniGame(Callback onHideLoadingCallBack)
{
    LoadMiniGame("MiniGame", std::move(onHideLoadingCallBack));
}

void LoadingScreens::CreatLoadingSceneMiniGameRunner(Callback onHideLoadingCallBack)
{
    LoadMiniGame("MiniGameRun", std::move(onHideLoadingCallBack));
}

void LoadingScreens::InitMiniGameLevel()
{
    CreatLoadingSceneMiniGame([] { TopbarManager::Instance->HideTopbarMap(); });
}

void LoadingScreens::InitUILoading(float time)
{
    // The former screen goes first, since DestroyLoading reaches only the one that is kept in
    // loading.
    DestroyLoading();
    loading = UIController::Instance->AddScreen("Prefabs/LoadIAP");
    loading->Get<LoadSocial>()->SefDestroyLoad(time);
}

void LoadingScreens::InitUIUILoadingFashion(float time)
{
    InitUILoading(time);
}

void LoadingScreens::DestroyLoading()
{
    if (loading)
        loading->Destroy();
}
