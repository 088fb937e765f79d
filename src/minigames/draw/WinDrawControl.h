#pragma once

#include "core/Single.h"
#include "figure/Figure.h"
#include "minigames/WonRewards.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// The popup of a figure that was drawn in one line. It pays when it opens.
class WinDrawControl final : public Single<WinDrawControl, PopWindowsBase>
{
public:
    Ref<Button> btnClaim;
    Ref<Label> txtBtn;
    Ref<Figure> picture; // what was drawn
    Ref<WonRewards> rewards;

    std::vector<GameRewardItem> Rewards;

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnClose() override { OnClaim(); }
    void OnClickBtnOutside() override {}

    void OnClaim();

private:
    void SaveReward();
    void ShowPicture();
    void Leave();

    bool leaves = false;
};
FIELDS(WinDrawControl, btnClaim, txtBtn, picture, rewards)
