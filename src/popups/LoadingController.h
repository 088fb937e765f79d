#pragma once

#include "scene/ClipPlayer.h"
#include "scene/Scenes.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The screen that covers the change between the map, the levels and the mini-games.
class LoadingController final : public Component
{
public:
    static inline Ref<LoadingController> Instance;
    static bool isShow() { return static_cast<bool>(Instance); }
    static constexpr double kCovered = 0.3; // seconds until nothing below it shows any more

    Ref<Image> imgBg;
    Ref<ClipPlayer> imgLogo, _imgBlack;
    Ref<Label> txtTip;
    Ref<GameObject> tipRoot, txtLoading;

    void OnCreate() override;
    void OnDestroy() override;

    // The callback runs when the new scene stands, just before the screen goes. Without isAllowActiveScene the scene
    // waits for AllowActiveScene.
    void LoadNextScene(const std::string& sceneName, std::function<void()> onHideLoadingCallBack,
                       bool isAllowActiveScene);
    void AllowActiveScene();
    void ShowTips(bool active);

private:
    Routine Load(std::string sceneName, std::function<void()> onHide, bool isAllowActiveScene);
    Routine PlayLogo(std::string sceneName);
    Routine LeaveWonLevel();
    Routine Leave();

    SceneLoad async;
};
FIELDS(LoadingController, imgBg, imgLogo, _imgBlack, txtTip, tipRoot, txtLoading)
