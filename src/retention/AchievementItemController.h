#pragma once

#include "retention/TableAchievement.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// An achievement in the book: how far the player has come, and what its next level pays.
class AchievementItemController final : public Component
{
public:
    Ref<Image> imgIcon, imgReward;
    Ref<Button> btnClaim;
    Ref<Label> txtContent, txtProgress, txtGem;
    Ref<GameObject> goTick;
    Ref<ProgressBar> process;
    SpriteName sprCupOn, sprCupOff, sprGreenBtn, sprGrayBtn;

    void OnEnable() override;
    void OnDisable() override { btnClaim->RemoveListeners(); }

    void Init(const AchievementItemData& row);
    void OnClickBtnClaim();

private:
    void ShowProgress(int score, int goal);

    AchievementItemData modelItem;
};
FIELDS(AchievementItemController, imgIcon, imgReward, btnClaim, txtContent, txtProgress, txtGem, goTick, process,
       sprCupOn, sprCupOff, sprGreenBtn, sprGrayBtn)
