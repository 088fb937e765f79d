/*
 * Creates a bubble from its template and passes it the data at once. While one bubble exists,
 * further requests are dropped, not queued. ShowRewards makes the popup controller the parent, not
 * the box, and uses the box only for the position and as the opener.
 */
#include "popups/Bubbles.h"

#include "popups/BubbleRewardController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"

void Bubbles::ShowBubbleReward(const Bubble& bubble)
{
    if (BubbleRewardController::Instance)
        return;
    if (const auto object = Templates::Create("ui/bubble", bubble.parent))
        object->Get<BubbleRewardController>()->Init(bubble);
}

void Bubbles::ShowRewards(const Ref<Button>& box, const std::vector<GameRewardItem>& rewards, float above)
{
    if (!rewards.empty())
        ShowBubbleReward({.parent = UIController::Instance->Object(),
                          .posSpawn = box->Object()->Position() + Vec2{0, above},
                          .rewards = rewards,
                          .opener = box});
}
