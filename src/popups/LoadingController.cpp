/*
 * Carries out a change of scene behind a covering screen. LoadNextScene starts two routines side
 * by side: one plays the logo, the other waits for the cover, loads the scene, lets it in, runs
 * the callback and takes the screen away. The load handle is shared with AllowActiveScene and is
 * set only after the wait for the cover.
 */
#include "popups/LoadingController.h"

#include "core/Random.h"
#include "data/DataManager.h"
#include "draw/Afterimage.h"
#include "foundation/GameSetting.h"
#include "popups/CoveredScene.h"
#include "popups/UIConstants.h"
#include "popups/UIController.h"

namespace
{
constexpr float kBeforeChange = 0.4f; // seconds

void Play(const Ref<ClipPlayer>& player, std::string_view clip)
{
    if (player && player->Has(clip))
        player->Play(clip);
}
}

void LoadingController::OnCreate()
{
    // The first one keeps the place; a second one neither takes it here nor clears it when it is
    // destroyed.
    if (!Instance)
        Instance = Ref<LoadingController>(this);
}

void LoadingController::OnDestroy()
{
    if (Instance == Ref<LoadingController>(this))
        Instance = {};
}

void LoadingController::LoadNextScene(const std::string& sceneName, std::function<void()> onHideLoadingCallBack,
                                      bool isAllowActiveScene)
{
    _imgBlack->Object()->Active(false);
    GameSetting::isCheckAutoShowPopup = false;
    StartRoutine(PlayLogo(sceneName));
    StartRoutine(Load(sceneName, std::move(onHideLoadingCallBack), isAllowActiveScene));
    DataManager::CheckResetNewDay();
}

Routine LoadingController::Load(std::string sceneName, std::function<void()> onHide, bool isAllowActiveScene)
{
    co_await Seconds{kCovered};
    async = LoadScene(sceneName);
    // Waits for 0.9 and not for IsDone, since the scene has not been allowed in yet.
    while (async.Progress() < 0.9f)
        co_await NextFrame{};
    if (isAllowActiveScene)
    {
        co_await RealSeconds{kBeforeChange};
        async.Allow();
    }
    // Without isAllowActiveScene the routine stays here until AllowActiveScene has let the scene
    // in.
    while (!async.IsDone())
        co_await NextFrame{};
    if (onHide)
        onHide();
    {
        // The block ends the life of this object as soon as the picture is sharp, before the
        // screen begins to go.
        CoveredScene scene;
        while (!scene.IsSharp())
            co_await NextFrame{};
    }
    // Looked up only after the callback, which may itself have closed popups.
    StartRoutine(UIController::IsOpen(UIConstants::UIGameWin) ? LeaveWonLevel() : Leave());
}

// Without the black in between: the won rewards are there already.
Routine LoadingController::LeaveWonLevel()
{
    constexpr float kFade = 0.3f;
    txtLoading->Active(false);
    imgBg->Get<CanvasGroup>()->FadeTo(0, kFade);
    co_await Seconds{kFade};
    Object()->Destroy();
}

Routine LoadingController::Leave()
{
    co_await EndOfFrame{};
    Afterimage::Leave();
    imgBg->Object()->Active(false);
    _imgBlack->Object()->Active(true);
    _imgBlack->Play();
    // The screen lives exactly as long as the black clip lasts.
    const float length = _imgBlack->Length();
    co_await Seconds{length};
    Object()->Destroy();
}

Routine LoadingController::PlayLogo(std::string sceneName)
{
    const bool toLevel = sceneName == "SceneGameplay";
    if (!toLevel)
    {
        txtLoading->Active(false);
        co_await Seconds{0.01};
    }
    const auto player = Get<ClipPlayer>();
    Play(player, "NewAnimLoading");
    const float length = player->speed;
    co_await Seconds{length};
    Play(imgLogo, "loadingLogo");
}

void LoadingController::AllowActiveScene()
{
    // Load is not told about this: it notices through IsDone and then goes on to the callback.
    Later("AllowActiveScene", kBeforeChange, [this] { async.Allow(); });
}

void LoadingController::ShowTips(bool active)
{
    tipRoot->Active(active);
    if (active)
        txtTip->Term("Tips/Tip" + std::to_string(Random::Int(1, 7)));
}
