#pragma once

#include "hospital/UpgradeItemBase.h"

// The nurse's tray or her shoes.
class UpgradeNurseItem final : public UpgradeItemBase
{
protected:
    void ShowEffect() override;
};
FIELDS(UpgradeNurseItem)
