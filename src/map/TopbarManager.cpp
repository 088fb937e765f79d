/*
 * Keeps one top bar and switches which amounts it shows. topbarStates works as a stack:
 * ShowTopbarCustom can push the look that a popup wants, and UpdateTopBarState drops the top one
 * and returns to the one below, or to the default when none is left. The named variants only fill
 * in the flags of ShowTopbarCustom. The bar is created by the first ShowTopbarMap; until then the
 * other methods leave it alone, hence their checks.
 */
#include "map/TopbarManager.h"

#include "foundation/GameUtils.h"
#include "levelflow/GameWinController.h"
#include "popups/UIConstants.h"
#include "scene/Scenes.h"
#include "scene/Templates.h"

namespace
{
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
    // The same pair of object and method as in OnCreate, so that a later scene doesn't call an
    // object that is gone.
    Scenes::StopTelling({this, &TopbarManager::OnSceneLoaded});
}

// The popups of the last scene are gone with it.
void TopbarManager::OnSceneLoaded(const std::string&)
{
    // A state left over would come back at the next UpdateTopBarState, for a popup that no longer
    // exists.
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
    // The size is only compared with 0: a scaleSize of 0.5 shows the bar at full size, too.
    const bool shown = scaleSize != 0;
    topbarMapController->Object()->Scale(shown ? 1 : 0);
    topbarMapController->ControlWeatherDecor(shown);
    // Leaves before ResetDefault, which would hide the bar again in a gameplay scene.
    if (GameWinController::Instance) // whose rewards fly to it
    {
        topbarMapController->ShowTopbarDefault(false);
        topbarMapController->OnSetLayerTopbar(3);
        return;
    }
    topbarMapController->OnSetDataUI();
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
    // While a popup's state is on the stack the bar is still needed and stays.
    if (topbarStates.empty())
        HideTopbarMap();
}

void TopbarManager::UpdateTopBarState()
{
    // If one popup pushed coins and a second one gems, the first call returns to coins and the
    // second to the default. An empty stack is allowed and gives the default as well.
    if (!topbarStates.empty())
        topbarStates.pop_back();
    if (topbarStates.empty())
        return ResetDefault();
    // Show is used, not ShowTopbarCustom, so the state isn't pushed a second time; coins and gems
    // keep the amounts on display.
    Show(topbarStates.back(), false);
    if (topbarMapController)
        topbarMapController->SetPosTopBar(false, false);
}

void TopbarManager::ResetDefault()
{
    if (!topbarMapController)
        return;
    topbarMapController->ShowTopbarDefault(true);
    // In a level or a mini-game the default is no bar at all, so closing the last popup there
    // hides it.
    if (GameUtils::InSceneGameplay() || GameUtils::IsSceneMiniGame())
        HideTopbarMap();
}

void TopbarManager::ShowTopbarCustom(bool showCoin, bool showGem, bool showHeart, bool showUsd, bool showCard,
                                     bool blockClick, bool addToLists, bool updateCoinGem)
{
    if (!topbarMapController)
        return;
    // Set by name, as the fields are in another order than the parameters: gems stand before coins
    // here.
    const TopbarState state{.showGem = showGem,
                            .showCoin = showCoin,
                            .showUsd = showUsd,
                            .showHeart = showHeart,
                            .showCard = showCard,
                            .blockClick = blockClick};
    Show(state, updateCoinGem);
    // A look that isn't pushed lasts until the next change; UpdateTopBarState can't return to it.
    if (addToLists)
        topbarStates.push_back(state);
}

void TopbarManager::Show(const TopbarState& state, bool updateCoinGem)
{
    if (!topbarMapController)
        return;
    topbarMapController->Object()->Active(true);
    // Coins and gems are refreshed on request only, so old amounts can stand until
    // UpdateCoinGameWin or UpdateGemGameWin brings the new ones. Dollars and cards are read anew
    // whenever they are shown.
    if (updateCoinGem)
        topbarMapController->UpdateCoinGem();
    if (state.showUsd)
        topbarMapController->UpdateUsd();
    if (state.showCard)
        topbarMapController->UpdateCard();
    topbarMapController->ShowTopbarCustom(state.showCoin, state.showGem, state.showHeart, state.showUsd, state.showCard,
                                          state.blockClick);
}

void TopbarManager::ShowTopbarFull(bool blockClick, bool addToLists, bool updateCoinGem)
{
    // The flags go coin, gem, heart, usd, card; full means the first three, without dollars and
    // cards.
    ShowTopbarCustom(true, true, true, false, false, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::ShowTopbarCoin(bool blockClick, bool addToLists, bool updateCoinGem)
{
    ShowTopbarCustom(true, false, false, false, false, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::ShowTopbarGem(bool blockClick, bool addToLists, bool updateCoinGem)
{
    ShowTopbarCustom(false, true, false, false, false, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::ShowTopbarHeart(bool blockClick, bool addToLists, bool updateCoinGem)
{
    ShowTopbarCustom(false, false, true, false, false, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::ShowTopbarUsd(bool blockClick, bool addToLists, bool updateCoinGem)
{
    ShowTopbarCustom(false, false, false, true, false, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::ShowTopbarCard(bool blockClick, bool addToLists, bool updateCoinGem)
{
    ShowTopbarCustom(false, false, false, false, true, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::ShowTopbarCoinGem(bool blockClick, bool addToLists, bool updateCoinGem)
{
    ShowTopbarCustom(true, true, false, false, false, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::ShowTopbarUsdGem(bool blockClick, bool addToLists, bool updateCoinGem)
{
    // The gem flag comes before the one for dollars, the reverse of their order in the method's
    // name.
    ShowTopbarCustom(false, true, false, true, false, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::ShowTopbarCoinGemCard(bool blockClick, bool addToLists, bool updateCoinGem)
{
    ShowTopbarCustom(true, true, false, false, true, blockClick, addToLists, updateCoinGem);
}

void TopbarManager::UpdateCoinGameWin()
{
    if (!topbarMapController)
        return;
    // The new amount is set before the clip starts, so the counter already shows it while the
    // landing plays.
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
    // Keys have no flag in ShowTopbarCustom, so within this class their amount is refreshed only
    // here.
    topbarMapController->UpdateKey();
    PlayLanding(topbarMapController->animKey);
}
