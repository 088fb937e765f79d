#pragma once

#include "ui/Button.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// One of the season's daily tasks.
class SSPTaskItemController final : public Component
{
public:
    int idTask = 1; // its place, 1 to 3
    Ref<Button> btnRefresh, btnClaim;
    Ref<Label> txtTaskName, txtPoint, txtProgress;
    Ref<ProgressBar> progressBar;
    Ref<GameObject> transformReward; // from where the points fly

    void OnCreate() override;
    void OnEnable() override { SetUI(); }

    void SetUI();

private:
    void OnClickBtnRefresh();
    void OnClickBtnClaim();
    void EndClaim();
};
FIELDS(SSPTaskItemController, idTask, btnRefresh, btnClaim, txtTaskName, txtPoint, txtProgress, progressBar,
       transformReward)
