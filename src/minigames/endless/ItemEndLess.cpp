#include "minigames/endless/ItemEndLess.h"

#include "core/Callbacks.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "map/LevelEntry.h"
#include "minigames/MiniGameKeys.h"
#include "minigames/SelectMiniGameController.h"
#include "minigames/endless/EndlessPrice.h"
#include "popups/UIController.h"

namespace
{
// What a star pays, if it is of that kind.
int AmountOf(const ItemGameEndLess& row, REWARD_TYPE type, std::size_t star)
{
    return star < row.Rewards.size() && row.Rewards[star].type == type ? row.Rewards[star].quantity : 0;
}
}

void ItemEndLess::SetData(const ItemGameEndLess& data)
{
    row = data;
    ID = data.Hos;
    const std::string hospital = I18nExtension::GetTextI18n("MapNavigation/Hospital_name" + std::to_string(ID));
    txtLevel->Text(hospital);
    iconLevel->Sprite(sprLevelUnlock.at(static_cast<std::size_t>(ID - 1)));
    txtbtnGem->Text(std::to_string(data.StartGem));
    btnPlay->AddListener(Bound(this, &ItemEndLess::ClicKStartFree));
    btnPlayGem->AddListener(Bound(this, &ItemEndLess::ClicKGemStartMinigame));
    ShowRewards();
    const int opens = data.LevelUnlock.at(0);
    const bool isLocked =
        DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked() < ID || GameData::OnGetLevel() < opens;
    objLock->Active(isLocked);
    txtcontent->Term("MiniGame/UnlockAt_Endless", {{"0", hospital}, {"1", std::to_string(opens)}});
    if (isLocked)
        return SetShowButton(false, false, true);
    CountFree();
    SetShowButton(isCheckFree, !isCheckFree, false);
    if (isCheckFree)
        SelectMiniGameController::Instance->Offer(MiniGameTab::Endless, Object(), ID);
}

void ItemEndLess::ShowRewards()
{
    for (std::size_t star = 0; star < iconRewards.size() && star < row.Rewards.size(); ++star)
    {
        const GameRewardItem& reward = row.Rewards[star];
        iconRewards[star]->Sprite(GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::SMALL));
        txtRewards[star]->Text(GameUtils::GetRewardQuantityFormat(reward.type, reward.quantity));
    }
}

// New free runs come with certain levels; those that were left are gone then.
void ItemEndLess::CountFree()
{
    for (std::size_t i = 0; i < row.LevelUnlock.size(); ++i)
    {
        if (GameData::OnGetLevel() < row.LevelUnlock[i])
            continue;
        keyData = std::string(DataKey::DataMinigameEndLess::NumFree) + std::to_string(ID) +
                  std::to_string(row.LevelUnlock[i]);
        NumFree = DataManager::GetDataModel().tableEndLess.GetInt(keyData, 0);
        isCheckFree = NumFree < row.NumFree.at(i);
    }
}

void ItemEndLess::SetShowButton(bool free, bool gems, bool locked)
{
    btnPlay->Object()->Active(free);
    btnPlayGem->Object()->Active(gems);
    txtcontent->Object()->Active(locked);
}

void ItemEndLess::ClicKGemStartMinigame()
{
    if (EndlessPrice::Of(row.StartGem).Missing() > 0)
    {
        AudioManager::PlaySoundClickBtn();
        return EndlessPrice::Of(row.StartGem).OfferMissing();
    }
    ClickStartMinigame(false);
}

void ItemEndLess::ClickStartMinigame(bool isFree)
{
    AudioManager::PlaySoundClickPlay();
    if (!LevelEntry::StartMiniEndLess(ID))
        return UIController::InitUIMapNavigation(); // where its pack can be fetched
    GameSetting::keyData = keyData;
    GameSetting::NumFree = NumFree;
    GameSetting::isFreePlaysMini = isFree;
    GameSetting::isBuyPlaysMini = !isFree;
    GameSetting::intStartGem = row.StartGem;
    GameSetting::rewardCoinMinigameEndLess1 = AmountOf(row, REWARD_TYPE::COIN, 0);
    GameSetting::rewardCoinMinigameEndLess2 = AmountOf(row, REWARD_TYPE::COIN, 1);
    GameSetting::rewardGemMinigameEndLess = AmountOf(row, REWARD_TYPE::GEM, 2);
    SelectMiniGameController::Instance->OnClickBtnClose();
}
