#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Asks whether the player wants to leave a mini-game. Nothing in it moves meanwhile.
class UIQuitMinigame final : public Single<UIQuitMinigame, PopWindowsBase>
{
public:
    Ref<Button> btnLeave, btnStay;

    void InitButtonEvents() override;
    void OnClickBtnClose() override; // the game goes on
    void OnClickBtnOutside() override { OnClickBtnClose(); }
    void Leave();
};
FIELDS(UIQuitMinigame, btnLeave, btnStay)
