/*
 * Runs the board: it draws the tasks and the row of day chests, sends the player off to a task,
 * and pays out what was earned. UpdateUI draws it all for one server day, and the countdown calls
 * it again when that day is over. A claim goes from ClaimReward through the flying reward to
 * Arrive and, if the day's present was won, on to ShowPresent. While claimingReward is set, the
 * board can be neither closed nor redrawn for a new day, since the animations still depend on it.
 */
#include "seasonal/HappinessController.h"

#include "data/DataManager.h"
#include "data/DataManagerEvent.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "foundation/TimeUtils.h"
#include "map/MapButtonController.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/HappinessRoutes.h"
#include "seasonal/SeasonKeys.h"
#include "seasonal/TableHappinessConfig.h"
#include "store/IAPRewardController.h"
#include "tutorial/TutorialManage.h"

namespace
{
DataHappinessTask& Saved()
{
    return DataManager::GetDataModel().happiness;
}
}

void HappinessController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    if (!TutorialManage::HasTutorial(HappinessManager::kTutorial)) // found without it
        TutorialManage::SetTutorial(HappinessManager::kTutorial, 1);
}

void HappinessController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    // Each chest's button keeps its own number by value; the loop variable is gone when it is
    // clicked.
    for (int chest = 0; chest < static_cast<int>(btnChest.size()); ++chest)
        On(btnChest[static_cast<std::size_t>(chest)], [this, chest] { OnClickBtnChest(chest); });
    for (const auto& item : lstTaskItems)
        On(item->btnDoIt, [this, item] { OnClickBtnDoIt(*item); });
}

void HappinessController::UpdateUI()
{
    // Comes first: it may clear the tasks for a new day, and the items below must show what is
    // saved after that. The day is noted next, for OnCountdownTime to compare with.
    DataManager::CheckResetNewDay();
    day = TimeUtils::GetStableServerTime().Day();
    Saved().SetInt(DataKey::DataHappinessKey::OpenHappiness, 1);
    for (const auto& item : lstTaskItems)
        item->SetUI();
    ShowDays(HappinessManager::NextDays());
    CheckCompleteDay();
}

void HappinessController::ShowDays(const HappinessManager::Days& shown)
{
    // Kept because OnClickBtnChest needs `first` to get from a chest to its row.
    days = shown;
    const int count = static_cast<int>(btnChest.size());
    for (int chest = 0; chest < count; ++chest)
    {
        const auto place = static_cast<std::size_t>(chest);
        // `first` and `end` count days from 0, `done` counts chests of this row. With first 7, end
        // 14 and done 2, chest 0 is labelled day 8, chests 0 and 1 are ticked and can't be tapped,
        // and chest 2 is the next to win. Chests from `end` on are hidden.
        goChest.at(place)->Active(days.first + chest < days.end);
        txtDay.at(place)->Term("DailyBonus/Day", {{"0", std::to_string(days.first + chest + 1)}});
        goTick.at(place)->Active(chest < days.done);
        btnChest[place]->Interactable(chest >= days.done);
    }
    progressReward->Value(static_cast<float>(days.done) / static_cast<float>(count));
}

void HappinessController::CheckCompleteDay()
{
    const bool completed = HappinessManager::CheckAllTaskCompleted();
    // Runs again after each claim, so a countdown under way must not be started twice.
    if (completed && !countdown.Running())
        countdown = MonoExtensions::EverySecond(this, &HappinessController::OnCountdownTime);
    objTime->Active(completed);
}

void HappinessController::OnCountdownTime()
{
    // During a claim the change of day waits for a later second. UpdateUI then stores the new day,
    // so this happens once for each change.
    if (!claimingReward && TimeUtils::GetStableServerTime().Day() != day)
        return UpdateUI();
    const int left = static_cast<int>(TimeUtils::GetTomorrowTimeStamp() - TimeUtils::GetStableServerTime());
    // At zero or below the last text stays until the day changes.
    if (left > 0)
        txtTime->Text(GameUtils::GetTimeStringUIMap(left));
}

void HappinessController::OnClickBtnChest(int chest)
{
    constexpr float kBelow = 0.7f;
    AudioManager::PlaySoundClickBtn();
    const auto& button = btnChest.at(static_cast<std::size_t>(chest));
    const auto& table = GameConfigManager::Instance->tableHappinessConfig.datas;
    UIController::ShowBubbleReward({.direction = BR_DIRECTION_TYPE::TOP,
                                    .parent = Object(),
                                    .posSpawn = button->Object()->Position() - Vec2{0, kBelow},
                                    .rewards = table.at(static_cast<std::size_t>(days.first + chest)).Rewards,
                                    .opener = button});
}

void HappinessController::OnClickBtnDoIt(const HappinessTaskItemController& item)
{
    AudioManager::PlaySoundClickBtn();
    const int slot = item.idItem;
    // The personal task leads nowhere: its item waits on the board and is then claimed. The
    // buttons stay off meanwhile and come back on in Arrive.
    if (slot == HappinessManager::kPersonal)
    {
        SetEnableButtons(false);
        return lstTaskItems.at(0)->StartWait([this] { ClaimReward(*lstTaskItems.at(0)); });
    }
    const HappinessTaskState state = Saved().GetHappinessTaskData(slot).st;
    // Relies on the order of the states: Claim and Completed both end here, DoIt and Doing go on.
    if (state >= HappinessTaskState::Claim)
        return ClaimReward(item);
    // Set before leaving, because a task scores only in this state.
    Saved().SetState(slot, HappinessTaskState::Doing);
    onHideCallBack = nullptr; // what follows the board follows from where it leads
    OnHide(false);
    HappinessRoutes::Go(slot, Saved().GetHappinessTaskData(slot).ct);
}

void HappinessController::SetEnableButtons(bool enable)
{
    for (const auto& item : lstTaskItems)
        item->SetEnableBtnDoIt(enable);
}

void HappinessController::ClaimReward(const HappinessTaskItemController& item)
{
    // The claim is made before anything moves, so the items drawn next already show its result.
    // The animation merely delays the counters.
    const HappinessManager::Gain gain = HappinessManager::Claim(item.idItem);
    for (const auto& other : lstTaskItems)
        other->SetUI();
    // With nothing to fly, the same ending runs at once; it may still bring a day's present.
    if (gain.task.empty())
        return Arrive(gain);
    SetEnableButtons(false);
    claimingReward = true;
    // A single kind flies, that of the first reward; Arrive raises an event for each of them.
    const REWARD_TYPE type = gain.task.front().type;
    EffectController::Instance->CollectRewards(type, item.goReward->Position(),
                                               EffectController::Instance->GetEndPosition(type),
                                               Bound(this, [this, gain] { Arrive(gain); }));
}

void HappinessController::Arrive(const HappinessManager::Gain& gain)
{
    for (const GameRewardItem& reward : gain.task)
        DataManagerEvent::RaiseCurrencyEvents(reward.type);
    // Must come before ShowPresent, which sets the flag again for its own animation. The other way
    // round, the board could be closed while the bar is still moving.
    claimingReward = false;
    SetEnableButtons(true);
    if (!gain.present.empty())
        ShowPresent(gain.present);
    CheckCompleteDay();
}

void HappinessController::ShowPresent(const std::vector<GameRewardItem>& present)
{
    constexpr float kSeconds = 0.75f;
    // Asked for now and carried along by value, so the bar and the ticks agree on one state.
    const HappinessManager::Days reached = HappinessManager::DaysOfLast();
    claimingReward = true;
    const float part = static_cast<float>(reached.done) / static_cast<float>(btnChest.size());
    progressReward->ValueTo(part, kSeconds)
        .OnRealTime()
        .OnEnd(Bound(this,
                     [this, reached, present]
                     {
                         // The chest is ticked when the bar has arrived, and the present opens on
                         // top of the finished row. The bar runs on real time, so a paused or
                         // slowed game doesn't hold this up.
                         claimingReward = false;
                         ShowDays(reached);
                         IAPRewardController::Open(present);
                     }));
}

void HappinessController::OnClickBtnClose()
{
    if (!claimingReward)
        PopWindowsBase::OnClickBtnClose();
}

void HappinessController::UpdateTopbar()
{
    PopWindowsBase::UpdateTopbar();
    // The map's button is checked along with the top bar, so it follows what was claimed here.
    MapButtonController::CheckButton(HappinessManager::kButton);
}
