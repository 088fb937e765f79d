#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Lets the player choose which doctor comes.
class UIChooseDoctor final : public Single<UIChooseDoctor, PopWindowsBase>
{
public:
    // A choice that must be made can't be left.
    bool OnBackKey() override { return !btnClose || !btnClose->Object()->ActiveInTree(); }
};
