/*
 * ID 1 compares the present and the next number; other IDs show one gain, read for the next rank.
 */
#include "hospital/UpgradeNurseItem.h"
#include "foundation/UpgradeData.h"

void UpgradeNurseItem::ShowEffect()
{
    const UpgradeItemData& row = upgrade.data;
    if (row.ID == 1)
        ShowNumbers(row.Property1);
    else
        ShowGain(row.EffectKey1, row.EffectProperty1, row.Property1.at(static_cast<std::size_t>(upgrade.Rank())));
}
