#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Shows what the gold pass holds, right after it was bought. Then its lane opens.
class RewardSSPController final : public Single<RewardSSPController, PopWindowsBase>
{
public:
    Ref<GameObject> groupRewrad;
    TemplateName itemReward;
    Ref<Label> txtContent;

    void OnFirstFrame() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override {}

private:
    void LoadReward();
};
FIELDS(RewardSSPController, groupRewrad, itemReward, txtContent)
