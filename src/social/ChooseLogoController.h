#pragma once

#include "popups/PopWindowsBase.h"

// The choice of a team's logo.
class ChooseLogoController final : public PopWindowsBase
{
public:
    static inline Ref<ChooseLogoController> instance;

    void ClosePopup() { OnClickBtnClose(); }
};
