#include "seasonal/SSPItemController.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameRewards.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "foundation/RewardGrants.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "scene/ClipPlayer.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassController.h"
#include "seasonal/SeasonPassManager.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"
#include "store/IAPRewardController.h"

namespace
{
constexpr int kLastForAdvert = 50; // level
constexpr const char* kOpens = "AniUnlockGold";

}

void SSPItemController::OnCreate()
{
    btnClaim->AddListener(Bound(this, &SSPItemController::OnClickBtnClaim));
    btnShowBb->AddListener(Bound(this, &SSPItemController::BtnClickShowBB));
}

void SSPItemController::Init(const SSPRewardData& row)
{
    data = row;
    if (Now() != State::Claimed)
        data.GoldRewards = RewardGrants::InPlaceOfOwned(row.GoldRewards);
    ShowRewards();
    SetUI();
}

const std::vector<GameRewardItem>& SSPItemController::Rewards() const
{
    return sspType == SSP_TYPE::GOLD ? data.GoldRewards : data.FreeRewards;
}

SSPItemController::State SSPItemController::Now() const
{
    const ModelSSPData season = SeasonPassManager::Record();
    const int index = data.Level - 1;
    const bool isGold = sspType == SSP_TYPE::GOLD;
    if (isGold && !season.IsGold())
        return State::Locked;
    if (season.Level < index)
        return State::Ahead;
    if (std::ranges::count(isGold ? season.ClaimStateGold : season.ClaimStateFree, index) == 0)
        return State::Claimable;
    const bool again = !isGold && data.AdsConfig != 0 && data.Level <= kLastForAdvert;
    return again && std::ranges::count(season.ClaimStateFreeAds, index) == 0 ? State::ForAdvert : State::Claimed;
}

void SSPItemController::ShowRewards()
{
    const std::vector<GameRewardItem>& rewards = Rewards();
    const bool several = rewards.size() > 1;
    goBgChest->Active(several);
    txtReward->Text("");
    if (several)
        return imgReward->Sprite(data.Level < kLastForAdvert ? sprGiftBox : sprChestBox);
    if (rewards.empty())
        return;
    const GameRewardItem& reward = rewards.front();
    imgReward->Sprite(GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::LARGE, reward.quantity));
    txtReward->Text(GameUtils::GetRewardQuantityFormat(reward.type, reward.quantity));
}

void SSPItemController::SetUI()
{
    const State state = Now();
    const bool isClaimed = state == State::Claimed, isForAdvert = state == State::ForAdvert;
    imgLock->Object()->Active(state == State::Locked);
    btnClaim->Object()->Active(state == State::Claimable || isForAdvert);
    btnClaim->Get<Image>()->Sprite(isForAdvert ? sprBtnClaim2 : sprBtnClaim1);
    goGroupWatch->Active(isForAdvert);
    goTextClaim->Active(!isForAdvert);
    goTick->Active(isClaimed);
    goBlur->Active(isClaimed);
    txtReward->Object()->Active(!isClaimed);
    MakeRoom(btnClaim->Object()->Active());
    btnShowBb->Interactable(state == State::Ahead || state == State::Locked);
}

void SSPItemController::MakeRoom(bool forButton)
{
    constexpr float kSmaller = 0.72f, kUp = 40; // pixels
    goGoods->Scale(forButton ? kSmaller : 1);
    goGoods->Offset({0, forButton ? kUp : 0});
}

// --- the lock

void SSPItemController::ShowLock()
{
    imgLock->Object()->Active(true);
    btnClaim->Object()->Active(false);
}

void SSPItemController::CheckPlayAnimGoldPass()
{
    constexpr float kOpening = 1.5f;
    const auto lock = imgLock->Get<ClipPlayer>();
    lock->Play(kOpens);
    Later("Opened", kOpening, [this] { SetUI(); });
}

// --- claiming

void SSPItemController::OnClickBtnClaim()
{
    const auto popup = SeasonPassController::Instance;
    const State state = Now();
    if (!popup || popup->GetClaimingReward() || (state != State::Claimable && state != State::ForAdvert))
        return;
    AudioManager::PlaySoundClickBtn();
    if (state == State::Claimable)
        return ClaimReward();
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    popup->SetClaimingReward(true);
    const auto watched = [this, popup](bool earned)
    {
        popup->SetClaimingReward(false);
        if (!earned || Now() != State::ForAdvert)
            return SetUI();
        ClaimReward();
        ByteBrewTracking::TrackAdsRewardComplete({}, "AdsSeasonPass");
        DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::AdvertWatched, 1);
    };
    MaxController::Instance->ShowRewardedAd(Bound(this, watched), "SSPAds", "Click_PopupSSP");
}

// It counts as claimed before it is given.
void SSPItemController::ClaimReward()
{
    DataSeasonPass& season = DataManager::GetDataModel().seasonPass;
    const int index = data.Level - 1;
    if (sspType == SSP_TYPE::GOLD)
        season.AddClaimStateGold(SeasonPassManager::ID(), index);
    else
        season.AddClaimStateFree(SeasonPassManager::ID(), index);
    const std::vector<GameRewardItem> rewards = Rewards();
    GameUtils::SaveListGameRewardItem(rewards, "Reward_SSP", TYPE_ECONOMY::EARN, "Reward_SSP_" + EnumText(sspType),
                                      false);
    Report();
    SetUI();
    Present(rewards);
    EventManager::RaiseOnCheckShowNotiEvent();
}

void SSPItemController::Report() const
{
    for (const GameRewardItem& reward : Rewards())
        ByteBrewTracking::TrackSSP({{"Type", sspType == SSP_TYPE::GOLD ? "ClaimGoldReward" : "ClaimFreeReward"},
                                    {"id Reward", std::to_string(static_cast<int>(reward.type))},
                                    {"TypeReward", EnumText(reward.type)},
                                    {"NumberReward", std::to_string(reward.quantity)},
                                    {"LevelSSP", std::to_string(data.Level)}});
}

void SSPItemController::Present(const std::vector<GameRewardItem>& rewards)
{
    const auto popup = SeasonPassController::Instance;
    if (rewards.size() != 1 || GameRewards::HoldsAnId(rewards.front().type))
        return IAPRewardController::Open(rewards, Bound(&*popup, &SeasonPassController::UpdateListSsp));
    popup->SetClaimingReward(true);
    popup->ShowCounters();
    const REWARD_TYPE type = rewards.front().type;
    const auto landed = [type, done = std::function<void()>(Bound(&*popup, &SeasonPassController::EndClaim))]
    {
        DataManagerEvent::RaiseCurrencyEvents(type);
        done();
    };
    EffectController::Instance->IncreaseCurrency(imgReward->Object()->Position(), type, rewards.front().quantity,
                                                 landed);
}

// --- what can't be claimed yet

void SSPItemController::BtnClickShowBB()
{
    AudioManager::PlaySoundClickBtn();
    Bubble bubble{.parent = SeasonPassController::Instance->Object(),
                  .posSpawn = imgReward->Object()->Position() + Vec2{0, 0.5f},
                  .opener = btnShowBb};
    if (Rewards().size() > 1)
        bubble.rewards = Rewards();
    else
        bubble.text = I18nManager::GetTextI18n(Now() == State::Locked ? "SeasonPass/tus_UnlockGold"
                                                                      : "SeasonPass/tus_UnlockFree");
    UIController::ShowBubbleReward(bubble);
}
