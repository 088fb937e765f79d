#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// The popup of a run that has hit something: gems let it go on from there.
class LoseMinigameRun final : public Single<LoseMinigameRun, PopWindowsBase>
{
public:
    Ref<Button> btnQuit, btnCountinue;
    Ref<Label> txtgem, txtPointClaimed;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    void OnClickBtnClose() override { ClickQuit(); }
    void OnClickBtnOutside() override {}

    void ClickCountine();
    void ClickQuit();
};
FIELDS(LoseMinigameRun, btnQuit, btnCountinue, txtgem, txtPointClaimed)
