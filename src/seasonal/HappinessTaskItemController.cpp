/*
 * Shows one task of the Happiness board and runs the countdown of the task that is done by
 * waiting. SetUI reads the task and its state afresh from HappinessManager and the data model,
 * then sets progress and button by them. StartWait replaces the progress text and lets Wait
 * rewrite the button's text each second until the time is up. The item claims nothing itself: it
 * calls the function it was given.
 */
#include "seasonal/HappinessTaskItemController.h"

#include "core/Clocks.h"
#include "data/DataManager.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "popups/UIConstants.h"
#include "seasonal/DataHappinessTask.h"
#include "seasonal/HappinessManager.h"
#include "seasonal/TableHappinessTask.h"

#include <cmath>

namespace
{
HappinessTaskState StateOf(int slot)
{
    return DataManager::GetDataModel().happiness.GetHappinessTaskData(slot).st;
}
}

void HappinessTaskItemController::SetUI()
{
    const HappinessTaskData* const task = HappinessManager::Task(idItem);
    // A slot without a task hides the whole item.
    Object()->Active(task);
    if (!task)
        return;
    const auto picture = std::ranges::find(pictures, task->KeysI2, &HappinessPicture::task);
    if (picture != pictures.end())
        icon->Sprite(picture->sprite);
    txtName->Term("Happiness/" + task->KeysI2, {{"0", std::to_string(task->Goal)}});
    txtGems->Text(task->Rewards.empty() ? "" : std::to_string(task->Rewards.front().quantity));
    ShowProgress(*task);
    ShowButton();
}

void HappinessTaskItemController::ShowProgress(const HappinessTaskData& task)
{
    // This relies on the order of HappinessTaskState, where Claim and Completed must come after
    // the states still open.
    const bool isDone = StateOf(idItem) >= HappinessTaskState::Claim;
    const bool isPersonal = idItem == HappinessManager::kPersonal;
    // The goal of the personal task is a waiting time in seconds, so it is shown as 0/1 or 1/1
    // instead. For the others, at least 1 keeps a goal of zero from showing as "0/0".
    const int goal = isPersonal ? 1 : std::max(task.Goal, 1);
    const int score = isDone ? goal : DataManager::GetDataModel().happiness.GetHappinessTaskData(idItem).sc;
    txtProgress->Text(std::to_string(score) + "/" + std::to_string(goal));
    txtProgress->Style(isDone ? UIConstants::ButtonYellow : UIConstants::TextBlue);
    progress->Value(isDone ? 1 : 0);
}

void HappinessTaskItemController::ShowButton()
{
    const HappinessTaskState state = StateOf(idItem);
    const bool isCompleted = state == HappinessTaskState::Completed;
    groupIncomplete->Active(!isCompleted);
    groupCompleted->Active(isCompleted);
    txtButton->Term(state == HappinessTaskState::DoIt    ? "Happiness/DoIt"
                    : state == HappinessTaskState::Doing ? "Happiness/Doing"
                                                         : "Claim");
    // Each SetUI therefore ends with a button that reacts, even if SetEnableBtnDoIt(false) was
    // called before.
    SetEnableBtnDoIt(true);
}

void HappinessTaskItemController::SetEnableBtnDoIt(bool enable)
{
    btnDoIt->Interactable(enable);
    btnDoIt->Get<Image>()->Sprite(enable ? sprBtnGreen : sprBtnGray);
}

void HappinessTaskItemController::StartWait(std::function<void()> finished)
{
    const HappinessTaskData* const task = HappinessManager::Task(idItem);
    waitEnd = Clocks::Real() + (task ? task->Goal : 0);
    txtProgress->Term("Happiness/Wait");
    // Without this, a second start would leave the first countdown running beside the new one.
    wait.Stop();
    wait = MonoExtensions::EverySecond(this, [this, finished = std::move(finished)] { Wait(finished); });
}

void HappinessTaskItemController::Wait(const std::function<void()>& finished)
{
    // Rounding up shows 0.4 seconds as 1, so the wait never ends early.
    const int left = static_cast<int>(std::ceil(waitEnd - Clocks::Real()));
    if (left > 0)
        return txtButton->Text(GameUtils::GetTimeStringUIMap(left));
    // Stopping comes first, so that a wait which `finished` may start isn't stopped by this one.
    wait.Stop();
    finished();
}
