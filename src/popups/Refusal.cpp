/*
 * Answers a tap that is refused with a sound, a short sideways shake and, if there is a reason, a
 * bubble with words. Objects under a Canvas and objects in the scene are measured differently, so
 * both steps first find out which kind was tapped.
 */
#include "popups/Refusal.h"

#include "draw/View.h"
#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "ui/Canvas.h"

namespace
{
constexpr float kShake = 8; // pixels
constexpr Vec2 kWords{440, 116};

void Say(const GameObject& tapped, const std::string& reason)
{
    const bool inScene = !tapped.GetAbove<Canvas>();
    const Vec2 place = inScene ? View::WorldToCanvas(tapped.Position()) : tapped.Position();
    // The bubble goes from the object towards the middle of the screen. A button at y = -3 gets it
    // at -2, one at y = 2 gets it at 1.5; a scene object at canvas height -3 gets it at -1.2.
    const bool above = place.y < 0;
    const float half = inScene ? 0.9f : 0.5f;
    UIController::ShowBubbleReward({.direction = above ? BR_DIRECTION_TYPE::BOTTOM : BR_DIRECTION_TYPE::TOP,
                                    .parent = UIController::Instance->Object(),
                                    .posSpawn = place + Vec2{0, above     ? 2 * half
                                                                : inScene ? 0
                                                                          : -half},
                                    .text = reason,
                                    .size = kWords});
}
}

void Refusal::Show(Ref<GameObject> tapped, const std::string& reason)
{
    AudioManager::Sound_Not_Condition();
    shake.Finish(); // impatient taps must not move it
    const bool inScene = !tapped->GetAbove<Canvas>();
    // In the scene the same width has to be given in world units instead of pixels.
    shake = Shake(tapped, {inScene ? kShake / View::kPixelsPerUnit : kShake, 0}, 0.3f);
    if (!reason.empty())
        Say(*tapped, reason);
}
