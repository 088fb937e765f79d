/*
 * Compares the cart's place with the spawned items in each frame and touches those within reach.
 * An obstacle costs the shield or, without one, stops the run and opens the lose popup 0.75
 * seconds later.
 */
#include "minigames/run/CusMinigameRun.h"

#include "minigames/run/MiniGameRunController.h"
#include "minigames/run/SpawnItemMinigameRun.h"
#include "popups/UIController.h"

void CusMinigameRun::OnFrame()
{
    Object()->Depth(Object()->Position().y); // what is nearer is drawn over it
    // A copy, so the loop stays valid should a touch change the list.
    const auto items = SpawnItemMinigameRun::Instance->lstItemSpawn;
    for (const auto& other : items)
    {
        // IsMoving is asked again for each item, so nothing more is touched once the run has
        // stopped.
        if (!other || other->IsTouched() || !MiniGameRunController::Instance->IsMoving())
            continue;
        const Vec2 way = other->Object()->Position() - Object()->Position();
        // Both distances have to fit: with a reach of 1.3 by 0.6, an item at (1, 0.7) from the
        // cart is missed.
        if (std::abs(way.x) < reach.x && std::abs(way.y) < reach.y)
            Touch(*other);
    }
}

// The item's own rule comes first: it still has to see the shield.
void CusMinigameRun::Touch(ItemSpawn& touched)
{
    touched.Touch();
    if (!touched.IsObstacle())
        return;
    if (MiniGameRunController::Instance->isHaveBoost)
        MiniGameRunController::Instance->ShowShield(false);
    else
        StartRoutine(Crash());
}

Routine CusMinigameRun::Crash()
{
    Drive("idle2");
    animYta->Play("OhNo");
    MiniGameRunController::Instance->Crash();
    co_await Seconds{0.75};
    UIController::InitUILoseMiniGameRun();
}

Tween CusMinigameRun::MoveTo(Vec2 place, float seconds)
{
    return SlideTo(Object(), place, seconds);
}

void CusMinigameRun::Place(Vec2 place)
{
    Object()->Position(place);
    animYta->Play("drive");
}
