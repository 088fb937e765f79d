/*
 * Shows one gain; the list counts from 0, so the present rank indexes the next.
 */
#include "hospital/UpgradeRevenueItem.h"
#include "foundation/UpgradeData.h"

void UpgradeRevenueItem::ShowEffect()
{
    const UpgradeItemData& row = upgrade.data;
    ShowGain(row.EffectKey1, row.EffectProperty1, row.Property1.at(static_cast<std::size_t>(upgrade.Rank())));
}
