#include "store/IAPRewardController.h"

#include "data/DataManagerEvent.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "map/MapController.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "ui/GridLayout.h"

namespace
{
constexpr const char* kShowClaim = "ShowClaim";
constexpr const char* kClose = "Close";
constexpr float kBoxOpens = 0.65f; // with its clip
constexpr float kApart = 0.08f;
constexpr int kIcons = 2;
constexpr float kFlightSeconds = 2;

void PlayRiseUp(REWARD_TYPE type)
{
    type == REWARD_TYPE::COIN ? AudioManager::PlaySoundCoinRiseUp() : AudioManager::PlaySoundGemRiseUp();
}

void PlayFlying(REWARD_TYPE type)
{
    type == REWARD_TYPE::COIN ? AudioManager::PlaySoundCoinFlying() : AudioManager::PlaySoundGemFlying();
}
}

void IAPRewardController::Open(std::vector<GameRewardItem> rewards, std::function<void()> closed)
{
    if (rewards.empty()) // what was bought lands elsewhere
        return closed ? closed() : void();
    const auto fill = [rewards = std::move(rewards)](Ref<IAPRewardController> popup) { popup->SetReward(rewards); };
    UIController::InitUIIAPReward(fill, std::move(closed));
}

void IAPRewardController::OpenOnMap(std::vector<GameRewardItem> rewards)
{
    if (!MapController::IsLeft())
        return Open(std::move(rewards));
    MapController::WhenFree([rewards = std::move(rewards)] { Open(rewards); });
}

void IAPRewardController::OpenWhenFree(const std::vector<GameRewardItem>& rewards)
{
    static std::vector<GameRewardItem> unseen;
    if (rewards.empty())
        return;
    unseen.insert(unseen.end(), rewards.begin(), rewards.end());
    MapController::WhenFree([] { Open(std::exchange(unseen, {})); });
}

void IAPRewardController::OnCreate()
{
    PopWindowsBase::OnCreate();
    rootReward->DestroyChildren();
    goClaim->Active(false);
}

void IAPRewardController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true}, false);
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

// A second delivery may come while the first is still shown. Both callers wait for the end.
void IAPRewardController::Init(std::string name, std::any arguments, std::function<void()> onShow,
                               std::function<void()> onHide)
{
    if (onHideCallBack && onHide)
        onHide = [first = std::move(onHideCallBack), second = std::move(onHide)]
        {
            first();
            second();
        };
    else if (onHideCallBack)
        onHide = std::move(onHideCallBack);
    PopWindowsBase::Init(std::move(name), std::move(arguments), std::move(onShow), std::move(onHide));
}

void IAPRewardController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnClaim, &IAPRewardController::OnClickBtnClaim);
}

void IAPRewardController::SetReward(const std::vector<GameRewardItem>& lstReward, bool isShowTxt)
{
    isClaiming = false;
    Cancel(kClose);
    tween1.Kill();
    rewardBox->Scale(1);
    goHeader->Active(true);
    float begins = kBoxOpens;
    for (const GameRewardItem& reward : lstReward)
    {
        AddCell(reward, begins, isShowTxt);
        begins += kApart;
    }
    MakeRoom();
    Cancel(kShowClaim);
    goClaim->Active(listRewardItem.empty());
    if (!listRewardItem.empty())
        Later(kShowClaim, static_cast<double>(begins - kApart + 1), [this] { goClaim->Active(true); });
}

void IAPRewardController::AddCell(const GameRewardItem& reward, float delay, bool hidesText)
{
    const auto cell = Templates::Create(rewardItem.name, rootReward)->Get<RewardEffectItemController>();
    cell->SetUIIAPReward(reward);
    listRewardItem.push_back(cell);
    const auto rise = [cell, type = reward.type, box = rewardBox, hidesText]
    {
        PlayRiseUp(type);
        cell->SetIAPRewardState(0, box->Position(), hidesText);
    };
    cell->Later("Rise", static_cast<double>(delay), rise);
}

void IAPRewardController::MakeRoom()
{
    constexpr int kRows = 2;
    const auto grid = rootReward->Get<GridLayout>();
    const int needed = (static_cast<int>(listRewardItem.size()) + kRows - 1) / kRows;
    if (needed <= grid->columns)
        return;
    rootReward->Scale(rootReward->Scale() * (static_cast<float>(grid->columns) / static_cast<float>(needed)));
    grid->columns = needed;
}

void IAPRewardController::OnClickBtnClaim()
{
    AudioManager::PlaySoundClickBtn();
    goHeader->Active(false);
    goClaim->Active(false);
    isClaiming = true;
    tween1.Kill();
    tween1 = ScaleTo(rewardBox, 0, 0.3f).Curve(Ease::InBack);
    const auto cells = std::exchange(listRewardItem, {});
    for (const auto& cell : cells)
        FlyToTopbar(cell);
    if (cells.empty())
        OnHide(true);
}

void IAPRewardController::FlyToTopbar(const Ref<RewardEffectItemController>& cell)
{
    constexpr float kFadeSeconds = 0.4f, kSmall = 0.6f;
    const REWARD_TYPE type = cell->rewardType;
    PlayRiseUp(type);
    PlayFlying(type);
    cell->SetClaimState();
    cell->canvasGroup->FadeTo(0, kFadeSeconds).Curve(Ease::InQuad);
    ScaleTo(cell->Object(), kSmall, kFadeSeconds);
    cell->Object()->DestroyAfter(1);
    const auto landed = [type, close = std::function<void()>(Bound(this, &IAPRewardController::CloseSoon))]
    {
        DataManagerEvent::RaiseCurrencyEvents(type); // also when the popup is gone
        close();
    };
    EffectController::Instance->IncreaseCurrency(cell->Object()->Position(), type, kIcons, landed, kFlightSeconds,
                                                 cell->idRewardspecial);
}

void IAPRewardController::CloseSoon()
{
    if (isClaiming && !IsPending(kClose))
        Later(kClose, 1, [this] { OnHide(true); });
}
