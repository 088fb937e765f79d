#pragma once

#include "hospital/UpgradeItemBase.h"

// What patients pay more for.
class UpgradeRevenueItem final : public UpgradeItemBase
{
protected:
    void ShowEffect() override;
};
FIELDS(UpgradeRevenueItem)
