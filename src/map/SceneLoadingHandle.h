#pragma once

#include "core/Tween.h"
#include "scene/Scenes.h"

// Leads from the loading scene to the menu scene, and from there to the map of the player's hospital.
class SceneLoadingHandle final : public Component
{
public:
    static inline Ref<SceneLoadingHandle> Instance; // of the running scene

    bool isFirstTimeLogin = false; // a new player goes straight into the first level
    bool isLoadedGameplay = false;
    RoutineHandle loadToGameplay;
    SceneLoad loadingScene;
    Tween tweener;

    void OnCreate() override { Instance = Ref<SceneLoadingHandle>(this); }
    void OnDestroy() override;

    void LoadSceneMainMenu();
    void CheckFirstTimePlayGame();
    void LoadToSceneMap(bool isAllowActiveScene, std::function<void()> onLoaded); // which runs when the map may appear
    void LoadToSceneGameplay();
    void AllowActiveScene();

    // Opens the pack of GameSetting::IDHospital if it needs one. Where there is none, an earlier hospital takes its
    // place until it can be opened, there and in GameSetting::CurrentSceneMap.
    static void ChooseMap();

    // Ends whatever is open and begins there, as after a change of the whole save.
    static void OpenMap(int hospital);

private:
    Routine OpenMenu();
    Routine LoadMap(bool isAllowActiveScene, std::function<void()> onLoaded);
    Routine IEOnLoadScene(std::string sceneName, bool isAllowActiveScene, std::function<void()> onLoaded,
                          bool isShowLoading);
    void ShowLoading(bool isAllowActiveScene, std::function<void()> onLoaded);
    void CheckLoadedGameplay();
};
FIELDS(SceneLoadingHandle, isFirstTimeLogin, isLoadedGameplay)
