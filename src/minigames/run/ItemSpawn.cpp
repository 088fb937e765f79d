/*
 * Sets a thing on its lane, moves it left with the road and carries out the cart's touch. SetData
 * has to come first: until then kind is null, which IsObstacle bears but FlyHome does not. A
 * touched reward leaves the road and flies to its place in the top bar, where Landed collects it;
 * a touched obstacle stays on the road until it is destroyed.
 */
#include "minigames/run/ItemSpawn.h"

#include "core/Callbacks.h"
#include "core/Clocks.h"
#include "core/Random.h"
#include "core/Tween.h"
#include "draw/View.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/run/MiniGameRunController.h"
#include "minigames/run/TopbarMinigameRun.h"

namespace
{
constexpr float kLeftEdge = -14; // units; out of sight in every window

struct Look
{
    std::size_t picture;
    float inTown, atBeach;
};
}

void ItemSpawn::SetData(int laneIndex, const RunItemKind& itemKind)
{
    kind = &itemKind;
    // Lanes count from 1 in the controller, so index 0 becomes lane 1.
    lane = laneIndex + 1;
    const Vec2 anchor = MiniGameRunController::Instance->Lane(lane)->Position();
    Object()->Position({Object()->Position().x, anchor.y});
    Object()->Depth(anchor.y);
    Blur->Active(!IsObstacle());
    iconItem->Show(lstIcon.at(kind->picture));
    if (IsObstacle())
        ShowObstacle();
    if (kind->hops)
        Get<ClipPlayer>()->clip = ClipName("games/itemMinigameRun");
}

void ItemSpawn::ShowObstacle()
{
    static const std::vector<Look> looks{{0, 1, 1.5f}, {13, 0.65f, 1}, {14, 1, 1}, {15, 0.8f, 0.8f}};
    // Replaces the icon that SetData has just shown. The size goes with the background: picture 13
    // is scaled to 0.65 or to 1.
    const Look& look = Random::Pick(looks);
    iconItem->Show(lstIcon.at(look.picture));
    iconItem->Object()->LocalPosition({});
    iconItem->Object()->Scale(GameSetting::BackGroundMiniGameRunner() == 1 ? look.inTown : look.atBeach);
}

void ItemSpawn::OnFrame()
{
    const MiniGameRunController& run = *MiniGameRunController::Instance;
    if (!run.IsMoving() || (touched && !IsObstacle()))
        return;
    const Vec2 at = Object()->Position() - Vec2{run.speedItem * Clocks::FrameTime(), 0};
    Object()->Position(at);
    if (at.x < kLeftEdge)
        Object()->Destroy();
}

void ItemSpawn::Touch()
{
    touched = true;
    MiniGameRunController& run = *MiniGameRunController::Instance;
    if (!IsObstacle())
    {
        AudioManager::PlaySoundKey();
        return FlyHome();
    }
    AudioManager::Weather_Thunder_random();
    // LoseMinigameRun puts the cart back on this lane if the run goes on.
    if (!run.isHaveBoost)
        run.line = lane;
    // Without a shield the obstacle outlasts the 0.75 seconds before the lose popup.
    Object()->DestroyAfter(run.isHaveBoost ? 0.05 : 1);
}

void ItemSpawn::FlyHome()
{
    Get<ClipPlayer>()->Stop();
    Blur->Active(false);
    Later("sparks", 0.1, [this] { sparks->Active(true); });
    // The shield protects from the touch on, not only after the half second of flight.
    if (kind->target == RunTarget::Shield)
        MiniGameRunController::Instance->ShowShield(true);
    const Vec2 end = View::CanvasToWorld(TopbarMinigameRun::Instance->PlaceOf(kind->target));
    ArcTo(Object(), end, 0.5f, 0.5f).OnEnd(Bound(this, &ItemSpawn::Landed));
    ScaleTo(Object(), 0.7f, 0.5f);
}

void ItemSpawn::Landed()
{
    MiniGameRunController::Instance->Collect(*kind);
    Object()->Destroy();
}
