#pragma once

#include "hospital/UpgradeItemBase.h"

// What makes waiting pleasant.
class UpgradePatienceItem final : public UpgradeItemBase
{
protected:
    void ShowEffect() override;
};
FIELDS(UpgradePatienceItem)
