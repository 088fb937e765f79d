#pragma once

#include "core/Single.h"
#include "popups/Bubbles.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"
#include "ui/GridLayout.h"
#include "ui/Label.h"

// A small bubble that pops out of what was tapped and tells what it is or holds.
class BubbleRewardController final : public Single<BubbleRewardController>
{
public:
    Ref<Canvas> canvas;
    Ref<CanvasGroup> root;
    Ref<GameObject> rtBubble1, rtBubble2; // its body and its tail
    Ref<GridLayout> groupReward;
    Ref<GameObject> goLayout; // one reward, with a picture and a number
    Ref<Label> txtContent;

    void Init(const Bubble& bubble);

    void OnFrame() override;
    void OnDestroy() override;

private:
    void ShowRewards(const std::vector<GameRewardItem>& rewards);
    void HangBelow();
    void StayOnScreen();
    void Hide();

    std::int64_t opened = 0; // frame
    Ref<Button> opener;
    std::function<void()> onHideCallBack;
};
FIELDS(BubbleRewardController, canvas, root, rtBubble1, rtBubble2, groupReward, goLayout, txtContent)
