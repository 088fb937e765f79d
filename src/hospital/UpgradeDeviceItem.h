#pragma once

#include "hospital/UpgradeItemBase.h"

// A machine: first it holds more, then it is faster; some do only one of both.
class UpgradeDeviceItem final : public UpgradeItemBase
{
protected:
    void ShowEffect() override;
    void AfterUpgrade() override;
};
FIELDS(UpgradeDeviceItem)
