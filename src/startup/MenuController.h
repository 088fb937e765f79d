#pragma once

#include "startup/UIUpdateVersion.h"
#include "ui/ProgressBar.h"

// Gets the game ready in the menu scene, unless the player has to update it first, and lets the map load.
class MenuController final : public Component
{
public:
    static inline Ref<MenuController> Instance;

    Ref<ProgressBar> progressBar;
    Ref<Label> txtPercent;
    Ref<UIUpdateVersion> ObjUpdate;
    bool isPauseChangeOutline = false; // the bar has come past where the loading scene left it

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override { Instance = {}; }
    void OnFirstFrame() override;

    void GoOn(); // starts the game, once the player has agreed to what he must
    void StartGame();
    void UpdateProgress(float percent); // which never falls

    void Initialize();
    static void CheckNextDay();
    static void CheckUpdateVer200();
    static void CheckOpenTestButton();
};
FIELDS(MenuController, progressBar, txtPercent, ObjUpdate)
