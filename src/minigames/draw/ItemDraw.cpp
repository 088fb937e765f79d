#include "minigames/draw/ItemDraw.h"

#include "data/DataKey.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/SelectMiniGameController.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"

namespace
{
bool IsDrawn(int level)
{
    return SelectMiniGameController::HasKey(DataKey::CommonKey::DrawCompleted + std::to_string(level));
}
}

void ItemDraw::SetData(const ItemGameDraw& data)
{
    idRank = data.ID;
    isCompleted = IsDrawn(idRank);
    MiniGameCard& card = *Get<MiniGameCard>();
    card.Show(idRank, {"IconLevelMinigame/Draw/lv" + std::to_string(idRank)}, data.Rewards);
    card.btnPlay->AddListener(Bound(this, &ItemDraw::Play));
    if (GameData::OnGetLevel() < data.LevelUnlock)
        return card.ShowLocked(data.LevelUnlock);
    if (isCompleted)
        return card.ShowWon();
    rewardCoin = QuantityOf(REWARD_TYPE::COIN, data.Rewards);
    rewardGem = QuantityOf(REWARD_TYPE::GEM, data.Rewards);
    SelectMiniGameController::Instance->Offer(MiniGameTab::Draw, Object(), idRank);
    card.ShowOpen(idRank > 1 && !IsDrawn(idRank - 1));
}

void ItemDraw::Play()
{
    AudioManager::PlaySoundClickBtn();
    GameSetting::isCompleted = isCompleted;
    GameSetting::IDGameDraw = idRank;
    GameSetting::rewardCoin = rewardCoin;
    GameSetting::rewardGem = rewardGem;
    UIController::CreatLoadingSceneMiniGameRunner([] { TopbarManager::Instance->HideTopbarMap(); });
    SelectMiniGameController::Instance->OnClickBtnClose();
}
