#include "seasonal/SSPItemColumn.h"

#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPass.h"
#include "seasonal/TableSeasonPassReward.h"
#include "store/Purchase.h"

namespace
{
int Level()
{
    return SeasonPassManager::Record().Level;
}

float PartOf(int level)
{
    return level < Level() ? 1 : level > Level() ? 0 : SeasonPassManager::GetProgress().part;
}
}

void SSPItemColumn::OnCreate()
{
    btnNextLevel->AddListener(Bound(this, &SSPItemColumn::OnClickBtnNextLevel));
}

void SSPItemColumn::OnEnable()
{
    EventDispatcher::Instance.AddListener(EventName::AnimSSP, {this, &SSPItemColumn::AnimSSP});
    if (data.Level != 0) // while the tasks were shown, they may have brought a level
        Refresh();
}

void SSPItemColumn::OnDisable()
{
    EventDispatcher::Instance.RemoveListener(EventName::AnimSSP, {this, &SSPItemColumn::AnimSSP});
    tween.Kill();
}

void SSPItemColumn::SetUI(const SSPRewardData& row, int place)
{
    data = row;
    position = place;
    txtLevel->Text(std::to_string(row.Level));
    txtGem->Text(std::to_string(SeasonPassManager::data().GemNextLevel));
    gold->Init(row);
    free->Object()->Active(SSPRewardData::HasAny(row.FreeRewards));
    free->Init(row);
    const auto levels = static_cast<int>(GameConfigManager::Instance->tableSSPReward.datas.size());
    groupProgress->Active(position + 1 < levels);
    ShowWay();
}

void SSPItemColumn::Refresh()
{
    ShowWay();
    gold->SetUI();
    free->SetUI();
}

void SSPItemColumn::ShowWay()
{
    const SeasonPassData& rules = SeasonPassManager::data();
    const int level = Level();
    tween.Kill();
    imgFillProgress->Fill(PartOf(position));
    imgTagLevel->Sprite(lstTag.at(position <= level ? 0 : 1));
    const bool mayBuy = position != level || rules.MaxRankFree >= level;
    btnNextLevel->Object()->Active(data.BuyLevel != 0 && mayBuy && level < rules.MaxRankGold);
}

void SSPItemColumn::AnimSSP(EventName, const EventData&)
{
    constexpr float kSeconds = 0.75f;
    const bool isNew = SeasonPassManager::canAutoShow || SeasonPassManager::canPlayAnim;
    Refresh();
    if (!isNew || position != Level())
        return;
    imgFillProgress->Fill(0);
    tween = imgFillProgress->FillTo(PartOf(position), kSeconds).OnRealTime();
}

void SSPItemColumn::OnClickBtnNextLevel()
{
    const SeasonPassData& rules = SeasonPassManager::data();
    AudioManager::PlaySoundClickBtn();
    if (Level() >= rules.MaxRankGold)
        return;
    const Purchase levels{.price = rules.GemNextLevel,
                          .changeType = "SSPItem",
                          .detail = "SSPItem" + std::to_string(SeasonPassManager::ID()),
                          .rewards = {{REWARD_TYPE::RANK_SSP, rules.LevelNextGem}}};
    if (levels.Buy())
        AudioManager::PlaySoundUpgradeEffect();
    else
        levels.OfferMissing();
}
