#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// The first step of deleting the account: shows what would be lost, and waits a while before it lets the player go on.
class UIAccountProgress final : public Single<UIAccountProgress, PopWindowsBase>
{
public:
    int time = 10; // seconds left

    Ref<Button> btnConfirm, btnCancel;
    Ref<Label> txtMapLocal, txtLevelLocal, txtGemLocal, txtCoinLocal, txtConfirm;
    SpriteName sprbtnRed;

    void InitButtonEvents() override;
    void UpdateUI() override;

private:
    static int ShownHospital();
    Routine CountTimeEnableConfirm();
    void OnClickBtnConfirm();
};
FIELDS(UIAccountProgress, time, btnConfirm, btnCancel, txtMapLocal, txtLevelLocal, txtGemLocal, txtCoinLocal,
       txtConfirm, sprbtnRed)
