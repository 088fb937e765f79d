#pragma once

#include "foundation/SingletonPersistent.h"
#include "map/TopbarMapController.h" // upwards: what it manages
#include "popups/TopbarState.h"

// Owns the top bar. A popup shows what it needs of it, which ends when it closes:
//
//     void OnFirstFrame() override { ShowTopbar({.showGem = true, .showCoin = true}); }
//
// Before the first map there is no top bar, and nothing happens.
class TopbarManager final : public SingletonPersistent<TopbarManager>
{
public:
    Ref<GameObject> uiCanvas; // the top bar is put into it
    std::vector<TopbarState> topbarStates;
    Ref<TopbarMapController> topbarMapController;

    void OnCreate() override;
    void OnDestroy() override;

    void ShowTopbarMap(float scaleSize); // 0 keeps it hidden
    void HideTopbarMap();
    void HideTopbarMapDefault(); // unless a popup shows it
    void ResetDefault();

    // Until UpdateTopBarState tells that the popup has closed; without one, until anything else is shown.
    void ShowTopbarCustom(const Ref<GameObject>& popup, const TopbarState& state, bool countUp);
    void UpdateTopBarState(const Ref<GameObject>& popup);

    // As each reward of a won level lands.
    void UpdateCoinGameWin();
    void UpdateGemGameWin();
    void UpdateCardGameWin();
    void UpdateKeyGameWin();

    void CreateTopbarMap();

private:
    void OnSceneLoaded(const std::string& scene);
    void Show(const TopbarState& state, bool countUp);
};
FIELDS(TopbarManager, uiCanvas)
