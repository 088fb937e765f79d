#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "popups/PopWindowsBase.h"

// The upgrades before a level.
class UpgradeController final : public Single<UpgradeController, PopWindowsBase>
{
public:
    bool OnBackKey() override
    {
        OnClickBtnBackMap();
        return true;
    }
    void OnClickBtnBackMap() { NotBuilt("the upgrades"); }
};
