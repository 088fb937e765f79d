/*
 * Turns a row of the pull-pin table into a card of the hub and starts its level on a click.
 * SetData tries the states in order, locked, won, then open, and returns at the first that fits,
 * so only an open level is offered to the controller. Play loads the level's settings before it
 * adjusts them and opens the scene.
 */
#include "minigames/ItemPullPin.h"

#include "data/DataKey.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "minigames/SelectMiniGameController.h"
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"

namespace
{
bool IsWon(int level)
{
    return SelectMiniGameController::HasKey(DataKey::CommonKey::LevelMiniGame + std::to_string(level));
}

// Whether the level before this one of the same kind is still to be won.
bool WaitsForAnother(const ItemGamePullPin& row)
{
    // For LevelMode 4 the card with countItem 3 decides, so that card must have had its SetData
    // already. If there is none, as before the first level, nothing is waited for.
    for (const auto& card : SelectMiniGameController::Instance->Page(SelectMiniGameController::TabOf(row)).cards)
        if (const auto other = card->Get<ItemPullPin>(); other && other->countItem == row.LevelMode - 1)
            return !other->isCompleted;
    return false;
}
}

void ItemPullPin::SetData(const ItemGamePullPin& row)
{
    countItem = row.LevelMode;
    idLevel = row.Level;
    isCompleted = IsWon(row.Level);
    MiniGameCard& card = *Get<MiniGameCard>();
    const std::string pictures = row.ModePin == 0 ? "IconLevelMinigame/ASMR/" : "IconLevelMinigame/PullPin/";
    card.Show(row.LevelMode, {pictures + std::to_string(row.LevelMode)}, row.Rewards);
    card.btnPlay->AddListener(Bound(this, &ItemPullPin::Play));
    if (GameData::OnGetLevel() < row.LevelUnlock)
        return card.ShowLocked(row.LevelUnlock);
    if (isCompleted)
        return card.ShowWon();
    SelectMiniGameController::Instance->Offer(SelectMiniGameController::TabOf(row), Object(), row.LevelMode);
    card.ShowOpen(WaitsForAnother(row));
}

void ItemPullPin::Play()
{
    ConnectDB::LoadInfoMiniGamePullPin(idLevel);
    GameSetting::isCompleted = isCompleted;
    // Zeroes the amounts but keeps the list's length: with an empty list MiniGamePay::OfLevel
    // would fall back to its default pay.
    if (isCompleted)
        std::ranges::fill(GameSetting::RewardNum, 0);
    UIController::InitMiniGameLevel();
    ByteBrewTracking::CustomEventTracking("PlayMiniGame", {{"Level", std::to_string(GameSetting::Num_Levels)},
                                                           {"LevelMinigame", std::to_string(idLevel)}});
    SelectMiniGameController::Instance->OnClickBtnClose();
}
