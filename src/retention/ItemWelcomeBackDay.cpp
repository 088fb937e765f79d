/*
 * Draws one day of the welcome-back board and handles its single button. SetUIItem asks
 * WelcomeBackManager for the state and shows the task, the waiting time or the completed text;
 * SetTask fills in the open case. The button claims if the manager allows it and otherwise leads
 * to play. Nothing is stored here but the day number, so the item must be drawn again after each
 * change.
 */
#include "retention/ItemWelcomeBackDay.h"

#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "map/MapButtonController.h"
#include "retention/ClaimFlight.h"
#include "retention/WelcomeBackController.h"
#include "retention/WelcomeBackManager.h"

using DayState = WelcomeBackManager::DayState;

void ItemWelcomeBackDay::OnEnable()
{
    btnClaim->AddListener(Bound(this, &ItemWelcomeBackDay::ClickButton));
}

void ItemWelcomeBackDay::SetUIItem()
{
    const DayState state = WelcomeBackManager::State(IDTask);
    const GameRewardItem reward = WelcomeBackManager::Reward(IDTask);
    txtDay->Term("WB_Day", {{"0", std::to_string(IDTask)}});
    iconReward->Sprite(GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::LARGE));
    txtReward->Text(GameUtils::GetRewardQuantityFormat(reward.type, reward.quantity));

    btnClaim->Object()->Active(state == DayState::Open);
    imgProcess->Object()->Active(state == DayState::Open);
    txtCountTime->Object()->Active(state == DayState::Locked);
    // One icon serves two states, the tick for a done day and the lock for one to come; the next
    // line picks the picture.
    iconCheck->Object()->Active(state != DayState::Open);
    iconCheck->Sprite(state == DayState::Done ? sprDone : sprLocked);
    switch (state)
    {
    case DayState::Open:
        return SetTask();
    case DayState::Locked:
        txtGoalTask->Term("WB_Countdown");
        // Written once for each call; the time moves on only if SetUIItem is called again.
        return txtCountTime->Text(GameUtils::GetTimeStringUIMap(WelcomeBackManager::SecondsUntil(IDTask)));
    case DayState::Done:
        return txtGoalTask->Term("COMPLETED!");
    }
}

void ItemWelcomeBackDay::SetTask()
{
    const int points = WelcomeBackManager::Points(IDTask), goal = WelcomeBackManager::Goal(IDTask);
    const std::string wanted = std::to_string(goal);
    // The task number is part of the text's key: task 2 reads WB_mission2, with the goal filled
    // in.
    txtGoalTask->Term("WB_mission" + std::to_string(WelcomeBackManager::Task(IDTask)), {{"0", wanted}});
    txtGoal->Text(std::to_string(points) + "/" + wanted);
    // A goal of 0 is divided as 1, and the bar stops at full. 3 of 4 points give 0.75; 6 of 4 give
    // 1, though the text beside it says 6/4.
    imgProcess->Value(std::min(static_cast<float>(points) / static_cast<float>(std::max(goal, 1)), 1.0f));
    txtPlay->Term(points < goal ? "Play" : "Claim");
}

void ItemWelcomeBackDay::ClickButton()
{
    // ClaimDay both decides and claims, so it is called once and its answer chooses the way. The
    // label on the button has no say in it.
    if (WelcomeBackManager::ClaimDay(IDTask))
        ClaimTask();
    else
        ClickPlay();
}

void ItemWelcomeBackDay::ClaimTask()
{
    AudioManager::PlaySoundClickBtn();
    // Redrawn after the claim, so the day already shows its new state while the reward flies off
    // from the icon.
    SetUIItem();
    ClaimFlight::Start(WelcomeBackManager::Reward(IDTask).type, iconReward->Object()->Position(), [] {});
}

void ItemWelcomeBackDay::ClickPlay()
{
    AudioManager::PlaySoundClickBtn();
    // May be empty when the board is open somewhere other than on the map; then the click only
    // closes the board.
    const auto map = MapButtonController::Instance;
    WelcomeBackController::Instance->OnHide(!map); // whatever would follow on the map gives way to the level
    if (map)
        map->ClickBtnPlay();
}
