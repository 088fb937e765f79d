#pragma once

#include "foundation/SingletonPersistent.h"
#include "map/TopbarMapController.h"
#include "map/TopbarState.h"

// Owns the top bar. A popup shows what it needs of it and, when it closes, lets it be as it was before:
//
//     void OnFirstFrame() override { TopbarManager::Instance->ShowTopbarCoinGem(true, true, true); }
//     void UpdateTopbar() override { TopbarManager::Instance->UpdateTopBarState(); }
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
    void UpdateTopBarState();    // a popup closes
    void ResetDefault();

    // blockClick: its buttons lead nowhere; addToLists: until UpdateTopBarState; updateCoinGem: counts them up.
    void ShowTopbarCustom(bool showCoin, bool showGem, bool showHeart, bool showUsd, bool showCard, bool blockClick,
                          bool addToLists, bool updateCoinGem);
    void ShowTopbarFull(bool blockClick, bool addToLists, bool updateCoinGem);
    void ShowTopbarCoin(bool blockClick, bool addToLists, bool updateCoinGem);
    void ShowTopbarGem(bool blockClick, bool addToLists, bool updateCoinGem);
    void ShowTopbarHeart(bool blockClick, bool addToLists, bool updateCoinGem);
    void ShowTopbarUsd(bool blockClick, bool addToLists, bool updateCoinGem);
    void ShowTopbarCard(bool blockClick, bool addToLists, bool updateCoinGem);
    void ShowTopbarCoinGem(bool blockClick, bool addToLists, bool updateCoinGem);
    void ShowTopbarUsdGem(bool blockClick, bool addToLists, bool updateCoinGem);
    void ShowTopbarCoinGemCard(bool blockClick, bool addToLists, bool updateCoinGem);

    // As each reward of a won level lands.
    void UpdateCoinGameWin();
    void UpdateGemGameWin();
    void UpdateCardGameWin();
    void UpdateKeyGameWin();

    void CreateTopbarMap();

private:
    void OnSceneLoaded(const std::string& scene);
    void Show(const TopbarState& state, bool updateCoinGem);
};
FIELDS(TopbarManager, uiCanvas)
