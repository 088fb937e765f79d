#include "hospital/UpgradePatienceItem.h"
#include "foundation/UpgradeData.h"

void UpgradePatienceItem::ShowEffect()
{
    const UpgradeItemData& row = upgrade.data;
    if (row.ID == 1) // chairs
        ShowNumbers(row.Property1);
    else
        ShowGain(row.EffectKey1, row.EffectProperty1, row.Property2.at(static_cast<std::size_t>(upgrade.Rank())));
}
