#pragma once

#include "popups/PopWindowsBase.h"

// Explains what a level's difficulty means for the doctors.
class UIIllnessDifficulty final : public PopWindowsBase
{
public:
    Ref<Button> btnHide;

    void InitButtonEvents() override
    {
        PopWindowsBase::InitButtonEvents();
        On(btnHide, &UIIllnessDifficulty::OnClickBtnClose);
    }
};
FIELDS(UIIllnessDifficulty, btnHide)
