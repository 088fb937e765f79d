#pragma once

#include "foundation/GameRewardItem.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

struct SSPRewardData;

// Shows the next special present of the season's track: several things together, or a picture or frame for the profile.
class SeasonNextPresent final : public Component
{
public:
    Ref<Button> btnLevelReward;
    Ref<Label> txtLevelReward;
    SpriteName sprGiftBox, sprChestFree, sprChestGold;

    void OnCreate() override;

    void SetLevelReward(); // hides itself where none is left

private:
    bool Show(const SSPRewardData& row, const std::vector<GameRewardItem>& candidates, const SpriteName& chest);
    void ShowBubble();

    std::vector<GameRewardItem> rewards;
};
FIELDS(SeasonNextPresent, btnLevelReward, txtLevelReward, sprGiftBox, sprChestFree, sprChestGold)
