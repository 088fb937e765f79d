/*
 * Leads the player through up to four groups of points. A tap on a point comes back here from
 * PointClickBase: Count books it on the bar, SetHand offers the next point after a delay, and
 * CheckEndGame wins once every counted tap is done. Since a point is locked until it is offered,
 * the chain of SetHand calls is what keeps the scene playable.
 */
#include "minigames/care/MiniGameManager.h"

#include "foundation/AudioManager.h"
#include "minigames/PullPinGameController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "tutorial/TutorialManage.h"

#include <numeric>

void MiniGameManager::OnCreate()
{
    animHand->Active(false);
}

// By now all points know their taps.
void MiniGameManager::OnFirstFrame()
{
    CreateBar();
    AudioManager::PlaySoundDownload();
    SetHand(1, 0.5f);
}

void MiniGameManager::CreateBar()
{
    const auto object = Templates::Create("Prefabs/MiniGame/TopbarMiniGame", Object());
    bar = object->Add<TopbarMiniGameOld>();
    // A step is full after as many counted taps as its group has points, whereas size below adds
    // up the counted taps of all points.
    for (int group = 1; group <= 4; ++group)
        bar->steps.at(static_cast<std::size_t>(group - 1)).of = static_cast<int>(GroupOf(group).size());
    const auto points = Object()->GetAllBelow<PointClickBase>();
    bar->size = std::accumulate(points.begin(), points.end(), 0,
                                [](int sum, const auto& point) { return sum + point->CountedTaps(); });
    // Has to come after the totals are set, as it draws the bar with them at once.
    bar->Begin(Stepin);
}

// Groups count from 1 to 4; any other number makes at() throw.
const MiniGameManager::Group& MiniGameManager::GroupOf(int group) const
{
    const std::array<const Group*, 4> groups{&lstCLick1, &lstCLick2, &lstCLick3, &lstCLick4};
    return *groups.at(static_cast<std::size_t>(group - 1));
}

void MiniGameManager::SetHand(int group, float time)
{
    StartRoutine(SetActiveHand(group, time));
}

// First every point of the group gets all its taps but the last one, then each gets that.
Routine MiniGameManager::SetActiveHand(int group, float time)
{
    animHand->Active(false);
    co_await Seconds{time};
    const Group& points = GroupOf(group);
    // The last point speaks for the whole group: once it is complete, no more points are offered
    // here.
    if (points.empty() || points.back()->isComplete())
        co_return;
    // Two points A and B with three taps each are offered as A, A, B, B, A, B. With single taps
    // every point is clear from the start, so the last round is the only one.
    const bool isLastRound = points.back()->isClear();
    const auto next = std::ranges::find_if(points, [&](const auto& point)
                                           { return !point->isComplete() && (isLastRound || !point->isClear()); });
    if (next == points.end())
        co_return;
    (*next)->Offer();
    animHand->Active(true);
    animHand->Position((*next)->Object()->Position());
}

void MiniGameManager::CheckEndGame(float time)
{
    if (bar->Sum() != bar->size)
        return;
    // The win is set at once, though GameWin waits for the clip and one second more.
    PullPinGameController::Instance->isWin = true;
    StartRoutine(EndGame(time + 1));
}

Routine MiniGameManager::EndGame(float time)
{
    co_await Seconds{time};
    PullPinGameController::Instance->GameWin();
}

void MiniGameManager::CheatForQA()
{
    if (TutorialManage::isTutorial)
        return;
    Later("Cheat", 0.5,
          []
          {
              AudioManager::StopAllMusic();
              AudioManager::Sound_Win_MiniGame();
              UIController::InitUIGameWinMiniGame();
          });
}
