#pragma once

#include <functional>
#include <string>

class GameObject;
template <class T>
class Ref;

// What covers the screen while something takes its time: the change to another scene, or an answer from outside.
struct LoadingScreens
{
    using Callback = std::function<void()>;

    static inline bool isLoadingScene = false; // until the next scene runs

    // Each runs its callback when the new scene stands and the loading screen goes.
    static void CreatLoadingScene(const std::string& sceneName, Callback onHideLoadingCallBack = {},
                                  bool isAllowActiveScene = true, bool showTips = false);
    static void CreatLoadingSceneGameplay(Callback onHideLoadingCallBack = {});
    static void CreatLoadingSceneMiniGame(Callback onHideLoadingCallBack = {});
    static void CreatLoadingSceneMiniGameRunner(Callback onHideLoadingCallBack = {});
    static void InitMiniGameLevel();

    // Blocks the screen until DestroyLoading, for that many seconds at most.
    static void InitUILoading(float time);
    static void InitUIUILoadingFashion(float time);
    static void DestroyLoading();
};
