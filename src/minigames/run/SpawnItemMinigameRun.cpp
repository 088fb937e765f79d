/*
 * Counts down while the run moves and then copies the model onto the road, with the lane and kind
 * that RunPlan picks. RestartGame has to come before a run, since it clears the road and gives the
 * plan its quotas.
 */
#include "minigames/run/SpawnItemMinigameRun.h"

#include "core/Clocks.h"
#include "minigames/run/MiniGameRunController.h"

void SpawnItemMinigameRun::RestartGame()
{
    DestroyItems();
    const MiniGameRunController& run = *MiniGameRunController::Instance;
    // 60 seconds with an item every 1.5 make 40 items to share out.
    plan.Begin(run.data, run.totalTimeWin / run.durationSpawnItem);
    timeSpwan = run.durationSpawnItem;
}

void SpawnItemMinigameRun::OnFrame()
{
    constexpr float kFreeEnd = 3; // seconds
    const MiniGameRunController& run = *MiniGameRunController::Instance;
    // The road stays free at the end: of 60 seconds, the last three bring nothing new.
    if (!run.IsMoving() || run.totalTimeWin <= run.timeplay + kFreeEnd)
        return;
    timeSpwan -= Clocks::FrameTime();
    if (timeSpwan <= 0)
        SpawnItem();
}

void SpawnItemMinigameRun::SpawnItem()
{
    // Adding instead of setting carries a late frame's overshoot into the next wait.
    timeSpwan += MiniGameRunController::Instance->durationSpawnItem;
    const int lane = plan.NextLane();
    Put(itemSpawn->Object()->Copy(Object()), lane, plan.NextKind());
}

void SpawnItemMinigameRun::Put(const Ref<GameObject>& object, int laneIndex, const RunItemKind& kind)
{
    const auto item = object->Get<ItemSpawn>();
    item->SetData(laneIndex, kind);
    object->Active(true);
    std::erase_if(lstItemSpawn, [](const auto& old) { return !old; });
    lstItemSpawn.push_back(item);
}

void SpawnItemMinigameRun::DestroyItems(bool onlyObstacles)
{
    for (const auto& item : lstItemSpawn)
        if (item && (!onlyObstacles || item->IsObstacle()))
            item->Object()->Destroy();
    std::erase_if(lstItemSpawn, [](const auto& item) { return !item; });
}
