#pragma once

#include "core/Single.h"
#include "minigames/FinkeyMinigame.h"
#include "popups/PopWindowsBase.h"

class ItemMiniGameLevel;

// All little scenes in one strip, for testers: players find them in the hub.
class MiniGameLevel final : public Single<MiniGameLevel, PopWindowsBase>
{
public:
    static constexpr const char* kPath = "Prefabs/MiniGame/levels";

    Ref<GameObject> viewPort;
    TemplateName itemlevel;
    Ref<FinkeyMinigame> popupFinKey;

    std::vector<Ref<ItemMiniGameLevel>> lstItemLevel; // in the order of the table

    static void Open();

    void OnEnable() override;

private:
    void InitItem();
};
FIELDS(MiniGameLevel, viewPort, itemlevel, popupFinKey)
