#pragma once

#include "hospital/UpgradeItemBase.h"

// Does its work by itself, and is paid in gems.
class UpgradeAutoDeviceItem final : public UpgradeItemBase
{
protected:
    void ShowEffect() override;
};
FIELDS(UpgradeAutoDeviceItem)
