#pragma once

#include "core/Single.h"
#include "minigames/run/ItemSpawn.h"
#include "minigames/run/RunPlan.h"

// Puts something on the road at a fixed interval.
class SpawnItemMinigameRun final : public Single<SpawnItemMinigameRun>
{
public:
    Ref<ItemSpawn> itemSpawn; // the model

    RunPlan plan;
    std::vector<Ref<ItemSpawn>> lstItemSpawn; // of this run

    void RestartGame(); // a new run
    void SpawnItem();
    void Put(const Ref<GameObject>& object, int laneIndex, const RunItemKind& kind); // on the road
    void DestroyItems(bool onlyObstacles = false);

    void OnFrame() override;

private:
    double timeSpwan = 0; // seconds to the next one
};
FIELDS(SpawnItemMinigameRun, itemSpawn)
