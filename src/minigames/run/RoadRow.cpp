/*
 * Moves the pieces left while the run moves.
 */
#include "minigames/run/RoadRow.h"

#include "core/Clocks.h"
#include "minigames/run/MiniGameRunController.h"

void RoadRow::OnFrame()
{
    const MiniGameRunController& run = *MiniGameRunController::Instance;
    if (!run.IsMoving())
        return;
    const float way = (isFar ? run.speedBg : run.speedItem) * Clocks::FrameTime();
    const float length = width * static_cast<float>(Object()->ChildCount());
    for (const auto& piece : Object()->Children())
    {
        Vec2 at = piece->LocalPosition() - Vec2{way, 0};
        // Three pieces of 9.6 are 28.8 long: -14.5 becomes 14.3. Adding the length keeps the gaps
        // equal.
        if (at.x < -length / 2)
            at.x += length;
        piece->LocalPosition(at);
    }
}
