#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// The reward with which the three days begin, and what helps meanwhile.
class RewardWelcomeBackController final : public Single<RewardWelcomeBackController, PopWindowsBase>
{
public:
    TemplateName ItemGroup; // one reward
    Ref<GameObject> groupReward;
    std::vector<Ref<Label>> txtTime, txtReward; // of the three extras: how long, and how much
    Ref<Button> btnClaim;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    void ClaimReward();
};
FIELDS(RewardWelcomeBackController, ItemGroup, groupReward, txtTime, txtReward, btnClaim)
