/*
 * Creates the top bar when it is first needed and decides what it shows as popups come and go.
 * topbarStates works as a stack: ShowTopbarCustom puts a popup's state on top, UpdateTopBarState
 * takes it away and shows the one below, and once the last is taken away the default returns.
 * Hiding means scale 0, so the bar's object stays active.
 */
#include "popups/TopbarManager.h"

#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "popups/UIConstants.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "scene/Templates.h"

namespace
{
// Shared by the four methods for a won level: each updates one amount, then plays this clip on the
// player of that reward.
void PlayLanding(const Ref<ClipPlayer>& player)
{
    player->Play("AnimFlyTopbar");
}
}

void TopbarManager::OnCreate()
{
    SingletonPersistent::OnCreate();
    Scenes::WhenLoaded({this, &TopbarManager::OnSceneLoaded});
}

void TopbarManager::OnDestroy()
{
    // Takes back what OnCreate registered, so that a later scene load doesn't call a destroyed
    // manager.
    Scenes::StopTelling({this, &TopbarManager::OnSceneLoaded});
}

// The popups of the last scene are gone with it.
void TopbarManager::OnSceneLoaded(const std::string&)
{
    topbarStates.clear();
}

void TopbarManager::CreateTopbarMap()
{
    const auto object = Templates::Create(UIConstants::UITopbarMap, uiCanvas);
    object->Active(true);
    topbarMapController = object->Get<TopbarMapController>();
}

void TopbarManager::ShowTopbarMap(float scaleSize)
{
    if (!topbarMapController)
        CreateTopbarMap();
    topbarMapController->Object()->Active(true);
    const bool shown = scaleSize != 0;
    // The value only chooses between shown and hidden: 0.5 also gives full size.
    topbarMapController->Object()->Scale(shown ? 1 : 0);
    topbarMapController->ControlWeatherDecor(shown);
    if (UIController::IsOpen(UIConstants::UIGameWin)) // whose rewards fly to it
    {
        topbarMapController->ShowTopbarDefault(false);
        topbarMapController->OnSetLayerTopbar(3);
        // Leaves out OnSetDataUI and ResetDefault; the amounts are updated one by one through the
        // methods for a won level.
        return;
    }
    topbarMapController->OnSetDataUI();
    // May hide the bar again at once, as it does during gameplay and in mini games, whatever
    // scaleSize was.
    ResetDefault();
    topbarMapController->OnSetLayerTopbar(0);
}

void TopbarManager::HideTopbarMap()
{
    if (!topbarMapController)
        return;
    topbarMapController->Object()->Scale(0); // still there, as it lets the lives come back
    topbarMapController->ControlWeatherDecor(false);
}

void TopbarManager::HideTopbarMapDefault()
{
    if (topbarStates.empty())
        HideTopbarMap();
}

void TopbarManager::UpdateTopBarState(const Ref<GameObject>& popup)
{
    // Looked up before erasing: a popup that never had a state must not change the bar when it
    // closes.
    const bool had = std::ranges::find(topbarStates, popup, &TopbarState::popup) != topbarStates.end();
    // States whose popup no longer exists go too, so that the last one left belongs to a popup
    // that is still there.
    std::erase_if(topbarStates, [&](const TopbarState& state) { return !state.popup || state.popup == popup; });
    if (!had)
        return;
    if (topbarStates.empty())
        return ResetDefault();
    Show(topbarStates.back(), false);
}

void TopbarManager::ResetDefault()
{
    if (!topbarMapController)
        return;
    topbarMapController->ShowTopbarDefault(true);
    if (GameUtils::InSceneGameplay() || GameUtils::IsSceneMiniGame() || GameSetting::STATE_GAME == StateGame::MINIGAME)
        HideTopbarMap();
}

void TopbarManager::ShowTopbarCustom(const Ref<GameObject>& popup, const TopbarState& state, bool countUp)
{
    if (!topbarMapController)
        return;
    // Comes before the test for a popup, so a call without one changes the bar but leaves no state
    // to return to.
    Show(state, countUp);
    if (!popup)
        return;
    // A popup that calls again moves to the top and doesn't stand there twice: A, B and then A
    // again leaves B, A.
    std::erase_if(topbarStates, [&](const TopbarState& other) { return other.popup == popup; });
    topbarStates.push_back(state);
    // Set here, whatever the caller passed, because UpdateTopBarState searches by it.
    topbarStates.back().popup = popup;
}

void TopbarManager::Show(const TopbarState& state, bool countUp)
{
    if (!topbarMapController)
        return;
    topbarMapController->Object()->Active(true);
    if (countUp)
        topbarMapController->UpdateCoinGem();
    if (state.showUsd)
        topbarMapController->UpdateUsd();
    if (state.showCard)
        topbarMapController->UpdateCard();
    // Coin goes before gem here, while the struct declares gem first. As all are bool, the
    // compiler wouldn't notice a swap.
    topbarMapController->ShowTopbarCustom(state.showCoin, state.showGem, state.showHeart, state.showUsd, state.showCard,
                                          state.blockClick);
}

void TopbarManager::UpdateCoinGameWin()
{
    if (!topbarMapController)
        return;
    topbarMapController->UpdateCoin();
    PlayLanding(topbarMapController->animCoin);
}

void TopbarManager::UpdateGemGameWin()
{
    if (!topbarMapController)
        return;
    topbarMapController->UpdateGem();
    PlayLanding(topbarMapController->animGem);
}

void TopbarManager::UpdateCardGameWin()
{
    if (!topbarMapController)
        return;
    topbarMapController->UpdateCard();
    PlayLanding(topbarMapController->animCard);
}

void TopbarManager::UpdateKeyGameWin()
{
    if (!topbarMapController)
        return;
    topbarMapController->UpdateKey();
    PlayLanding(topbarMapController->animKey);
}
