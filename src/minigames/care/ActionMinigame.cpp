/*
 * Lets a thing follow the finger as long as it is not in its place, the game is not paused and the
 * target spot is on screen. It only answers whether it is held or there; MiniGamePlayController
 * asks for both and sets isTriggerStart.
 */
#include "minigames/care/ActionMinigame.h"

#include "core/PointerEvent.h"
#include "draw/View.h"
#include "minigames/PullPinGameController.h"

void ActionMinigame::OnPress(const PointerEvent& event)
{
    isClick = !isTriggerStart;
    // Keeps the grip: a thing at x 2 pressed at x 1.5 stays 0.5 to the right of the finger and
    // does not jump to it.
    delta = Object()->Position() - event.canvas;
}

void ActionMinigame::OnDrag(const PointerEvent& event)
{
    const auto scene = PullPinGameController::Instance;
    if (scene && scene->isPause) // the finger was still down when the question came
        return;
    const Vec2 place = event.canvas + delta;
    // isTriggerStart is checked again because the thing can arrive in the middle of a drag. A spot
    // off screen is refused whole, so the thing waits at its last visible one.
    if (isClick && !isTriggerStart && checkInviArea(place))
        Object()->Position(place);
}

bool ActionMinigame::checkInviArea(Vec2 place)
{
    const Vec2 half = View::CanvasSize() / (2 * View::kPixelsPerUnit);
    return std::abs(place.x) < half.x && std::abs(place.y) < half.y;
}

bool ActionMinigame::IsThere() const
{
    // Tests the thing's position, a single point, in the target's own coordinates; overlapping
    // edges are not enough.
    return objCollider->LocalRect().Contains(objCollider->ToLocal(Object()->Position()));
}
