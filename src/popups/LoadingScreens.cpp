#include "popups/LoadingScreens.h"

#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "map/TopbarManager.h"
#include "popups/UIController.h"
#include "social/LoadSocial.h"
#include "startup/LoadingController.h"

namespace
{
Ref<GameObject> loading; // what blocks the screen now

Ref<LoadingController> Cover()
{
    return UIController::Instance->AddScreen(UIConstants::UILoading)->Get<LoadingController>();
}

void LoadMiniGame(const std::string& sceneName, std::function<void()> onHide)
{
    AudioManager::Sound_Load_MiniGame();
    if (LoadingScreens::isLoadingScene)
        return;
    const auto cover = Cover();
    cover->LoadNextScene(sceneName, std::move(onHide), true);
    cover->ShowTips(false);
}
}

void LoadingScreens::CreatLoadingScene(const std::string& sceneName, Callback onHideLoadingCallBack,
                                       bool isAllowActiveScene, bool showTips)
{
    if (isLoadingScene)
        return;
    ConnectDB::LoadDataDecorate();
    isLoadingScene = true;
    AudioManager::StopAllMusic();
    const auto cover = Cover();
    cover->ShowTips(showTips);
    cover->LoadNextScene(
        sceneName,
        [onHide = std::move(onHideLoadingCallBack)]
        {
            isLoadingScene = false; // also where there was no such scene
            if (onHide)
                onHide();
        },
        isAllowActiveScene);
}

void LoadingScreens::CreatLoadingSceneGameplay(Callback onHideLoadingCallBack)
{
    if (isLoadingScene)
        return;
    AudioManager::StopAllMusic();
    const auto cover = Cover();
    cover->LoadNextScene("SceneGameplay", std::move(onHideLoadingCallBack), true);
    cover->ShowTips(true);
    GameSetting::isCheckAutoShowPopup = false;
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
