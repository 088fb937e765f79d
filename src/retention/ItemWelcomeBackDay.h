#pragma once

#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// A day of the welcome-back board: its task, its present and, before it begins, the time until then.
class ItemWelcomeBackDay final : public Component
{
public:
    int IDTask = 1; // which day it is, from 1
    Ref<Label> txtDay, txtGoalTask, txtReward, txtCountTime, txtPlay, txtGoal;
    Ref<Image> iconReward, iconCheck;
    Ref<ProgressBar> imgProcess;
    Ref<Button> btnClaim;
    SpriteName sprDone, sprLocked;

    void OnEnable() override;
    void OnDisable() override { btnClaim->RemoveListeners(); }

    void SetUIItem();
    void ClickButton();
    void ClickPlay();

private:
    void SetTask();
    void ClaimTask();
};
FIELDS(ItemWelcomeBackDay, IDTask, txtDay, txtGoalTask, txtReward, txtCountTime, txtPlay, txtGoal, iconReward,
       iconCheck, imgProcess, btnClaim, sprDone, sprLocked)
