/*
 * Draws one row of the race board and answers taps on its two chests. Init copies the row out of
 * the manager's list and has to come first, because the other methods read currentData and rank.
 * After that a score event refreshes the player's marks and chest button, while MovePlane runs the
 * score and the picture up from the old value. Both tweens are kept as members, so that a reused
 * or disabled row can stop them.
 */
#include "events/EventRacingItemController.h"

#include "core/Callbacks.h"
#include "events/EventRacingController.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"

namespace
{
constexpr int kLastWithChest = 10;
}

void EventRacingItemController::OnEnable()
{
    btnChestMilestones->AddListener(Bound(this, &EventRacingItemController::OnClickBtnChestMilestones));
    btnChestRanking->AddListener(Bound(this, &EventRacingItemController::OnClickBtnChestRanking));
    EventDispatcher::Instance.AddListener(EventName::UpdateUIScoreEventRacing,
                                          {this, &EventRacingItemController::OnScore});
}

void EventRacingItemController::OnDisable()
{
    // Has to name the same event and method as OnEnable, or a disabled row would still be called.
    EventDispatcher::Instance.RemoveListener(EventName::UpdateUIScoreEventRacing,
                                             {this, &EventRacingItemController::OnScore});
    btnChestMilestones->RemoveListeners();
    btnChestRanking->RemoveListeners();
    // The count's callback holds this row, so it ends together with the row's active time.
    count.Kill();
    hop.Kill();
}

void EventRacingItemController::Init(int index)
{
    // A count still running from the former use of the row would write its score over the new one.
    count.Kill();
    // The index counts from 0 and has to lie inside the list, as at() throws otherwise. The row is
    // copied, so a board that is loaded later doesn't change it until the next Init.
    currentData = EventRacingManager::ListItemLeaderBoard.at(static_cast<std::size_t>(index));
    rank = index + 1;
    person->Show(currentData, rank);
    // Without a race IDEvent is 0, and 0 - 1 becomes a huge unsigned number. The one comparison
    // thus rejects that case as well, and the picture stays as it was.
    if (const auto kind = static_cast<std::size_t>(EventRacingManager::IDEvent() - 1); kind < sprItem.size())
        picture->Sprite(sprItem[kind]);
    ShowScore(static_cast<float>(currentData.score));
    ShowChest();
    SetUIMyself();
}

void EventRacingItemController::ShowChest()
{
    goFinishReward->Active(rank <= kLastWithChest);
    // Positions beyond the pictures share the last one: with 4 pictures, position 2 takes index 1
    // and position 9 takes min(9, 4) - 1 = 3. The list needs at least one picture.
    const std::size_t chest = std::min(static_cast<std::size_t>(rank), sprChests.size()) - 1;
    btnChestRanking->Get<Image>()->Sprite(sprChests.at(chest));
}

void EventRacingItemController::SetUIMyself()
{
    const bool isPlayer = currentData.IsPlayer();
    btnChestMilestones->Object()->Active(isPlayer && !EventRacingManager::MilestoneRewards().empty());
    objCheck->Active(isPlayer && EventRacingManager::ClaimBoxRankTop() == 1);
    // This runs again at every score event, so the old hop goes first and the size returns to 1.
    // Otherwise hops would pile up or begin from a half-grown button.
    hop.Kill();
    btnChestMilestones->Object()->Scale(1);
    if (isPlayer && EventRacingManager::CanClaimMilestone())
        hop = ScaleTo(btnChestMilestones->Object(), 1.2f, 0.35f).Curve(Ease::InOutQuad).Loops(-1).BackAndForth();
}

void EventRacingItemController::OnScore(EventName, const EventData&)
{
    SetUIMyself();
}

// The way to the goal is the lane.
void EventRacingItemController::ShowScore(float value)
{
    txtScore->Text(std::to_string(std::lround(value)));
    // The floor of 1 keeps the division valid without a goal. With the default lane of 60 to 182,
    // a goal of 200 and a score of 50 give a way of 0.25 and an offset of 60 + 0.25 * 122 = 90.5.
    const auto goal = static_cast<float>(std::max(1, EventRacingManager::GetGoalData().Milestones_3));
    const float way = std::clamp(value / goal, 0.0f, 1.0f);
    imgItem->Offset({laneBegins + way * (laneEnds - laneBegins), imgItem->Offset().y});
}

void EventRacingItemController::MovePlane()
{
    constexpr float kWholeWay = 2; // seconds
    const auto from = static_cast<float>(EventRacingManager::ScoreOld()), to = static_cast<float>(currentData.score);
    // The time depends on the next milestone, whereas the lane is measured against the last one. A
    // score of 80 with a target of 100 counts for 1.6 seconds; from 100 on it takes the full 2.
    const auto target = static_cast<float>(std::max(1, EventRacingManager::MilestoneTarget()));
    if (to <= from)
        return;
    ShowScore(from);
    count = TweenNumber(Ref<Entity>(this), from, to, std::min(to / target, 1.0f) * kWholeWay,
                        [this](float value) { ShowScore(value); })
                .Curve(Ease::OutQuad)
                .OnRealTime();
}

void EventRacingItemController::OnClickBtnChestRanking()
{
    AudioManager::PlaySoundClickBtn();
    // A claim is due on the player's own row, after the end and before the chest was taken. Any
    // other tap just previews what the position gets.
    const bool isDue =
        currentData.IsPlayer() && EventRacingManager::CanClaimGift() && EventRacingManager::ClaimBoxRankTop() == 0;
    if (!isDue)
        UIController::ShowRewards(btnChestRanking, EventRacingManager::RankRewards(rank));
    else if (EventRacingManager::ScoreERCurrent() == 0)
        UIController::ShowWarning(WARNING_TYPE::CANT_CLAIM_GIFT_EVENT);
    else if (EventRacingController::Instance)
        EventRacingController::Instance->ClaimRank();
}

void EventRacingItemController::OnClickBtnChestMilestones()
{
    AudioManager::PlaySoundClickBtn();
    if (!EventRacingManager::CanClaimMilestone())
        return UIController::ShowRewards(btnChestMilestones, EventRacingManager::MilestoneRewards());
    // This moves ClaimState on at once, so the refresh below already concerns the next chest.
    EventRacingManager::ClaimMilestone();
    SetUIMyself();
}
