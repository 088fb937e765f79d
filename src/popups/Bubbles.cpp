#include "popups/Bubbles.h"

#include "popups/BubbleRewardController.h"
#include "scene/Templates.h"

void Bubbles::ShowBubbleReward(const Bubble& bubble)
{
    if (BubbleRewardController::Instance)
        return;
    if (const auto object = Templates::Create("ui/bubble", bubble.parent))
        object->Get<BubbleRewardController>()->Init(bubble);
}
