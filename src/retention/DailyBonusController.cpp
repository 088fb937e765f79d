/*
 * Builds the days of the calendar and pays out today's. InitDailyBonusItems notes the day, its end
 * and its item, and ClaimToday works with these, not with the clock. A claim first saves the
 * rewards and the day, then shows them by a flight or a list; claimingReward blocks closing until
 * that is finished. Closing with the day unclaimed goes through ClaimToday as well and hides the
 * calendar afterwards.
 */
#include "retention/DailyBonusController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameUtils.h"
#include "retention/ClaimFlight.h"
#include "retention/DailyBonusManager.h"
#include "scene/Templates.h"
#include "services/ByteBrewTracking.h"
#include "store/IAPRewardController.h"

using State = DailyBonusItemController::State;

void DailyBonusController::OnCreate()
{
    PopWindowsBase::OnCreate();
    DailyBonusManager::ForgetOldCalendar();
}

void DailyBonusController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void DailyBonusController::UpdateUI()
{
    InitDailyBonusItems();
    iapController->SetActionOnBuySuccess(Bound(&*iapController, &EventRacingIAPController::RefreshPack));
}

void DailyBonusController::InitDailyBonusItems()
{
    constexpr float kFirstDay = 0.05f, kApart = 0.04f; // seconds until the days come in
    idToday = DailyBonusManager::Today();
    endOfToday = TimeUtils::GetTomorrowTimeStamp();
    itemToday = {};
    const bool isDue = DailyBonusManager::GetTimeDailyBonus();
    // The integer division finds the start of the block that holds today. If kDaysShown were 7,
    // day 9 would give 8 / 7 * 7 + 1 = 8, and days 8 to 14 would show.
    const int first = (idToday - 1) / DailyBonusManager::kDaysShown * DailyBonusManager::kDaysShown + 1;
    dailyBonusItemParent->DestroyChildren();
    // Its entries point to the items just destroyed.
    entrance->Btn.clear();
    for (int day = first; day < first + DailyBonusManager::kDaysShown; ++day)
    {
        const auto item = Templates::Create(dailyBonusItem.name, dailyBonusItemParent)->Get<DailyBonusItemController>();
        // Each day comes in a little after the one before: 0.05, 0.09, 0.13 seconds and so on.
        entrance->Btn.push_back({.Btn = item->Object(),
                                 .duration = kFirstDay + kApart * static_cast<float>(day - first),
                                 .moveType = MoveType::Show});
        const bool today = isDue && day == idToday;
        // idToday is State::Today only while its bonus is due; otherwise it counts as Later, like
        // the days after it.
        item->Init(day, today ? State::Today : day < idToday ? State::Past : State::Later);
        if (!today)
            continue;
        itemToday = item;
        // Claimed by its button, the day leaves the calendar open, hence the empty callback.
        On(item->btnClaim, [this] { ClaimToday([] {}); });
    }
}

void DailyBonusController::ClaimToday(std::function<void()> onClaimFinish)
{
    constexpr const char* kReason = "Reward_DailyBonus";
    // Taking the item out makes a second call return at once, so the day is paid a single time.
    const auto item = std::exchange(itemToday, {});
    if (!item)
        return;
    AudioManager::PlaySoundClickBtn();
    const std::vector<GameRewardItem> rewards = DailyBonusManager::Rewards(idToday);
    GameUtils::SaveListGameRewardItem(rewards, kReason, TYPE_ECONOMY::EARN, kReason, false);
    item->Init(idToday, State::Past);
    DailyBonusManager::SaveDailyBonusState(endOfToday);
    ByteBrewTracking::TrackClaimDailyBonus({{"Day", std::to_string(idToday)}});

    // Set before either way of showing starts, since finish clears it again.
    claimingReward = true;
    const auto finish = Bound(this,
                              [this, onClaimFinish = std::move(onClaimFinish)]
                              {
                                  claimingReward = false;
                                  onClaimFinish();
                              });
    // One reward flies from its day; any other number goes to the list of IAPRewardController.
    if (rewards.size() == 1)
        ClaimFlight::Start(rewards.front().type, item->imgReward->Object()->Position(), finish);
    else
        IAPRewardController::Open(rewards, finish);
}

void DailyBonusController::OnClickBtnClose()
{
    if (claimingReward)
        return;
    // Hides only when the claim has been shown to its end, so the player sees what he got.
    if (itemToday)
        ClaimToday([this] { OnHide(true); });
    else
        PopWindowsBase::OnClickBtnClose();
}
