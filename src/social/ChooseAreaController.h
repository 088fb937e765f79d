#pragma once

#include "popups/PopWindowsBase.h"

// The choice of a team's country.
class ChooseAreaController final : public PopWindowsBase
{
public:
    static inline Ref<ChooseAreaController> instance;

    void ClosePopup() { OnClickBtnClose(); }
};
