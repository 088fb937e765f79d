#include "hospital/UpgradePatienceItem.h"
#include "foundation/UpgradeData.h"

void UpgradePatienceItem::ShowEffect()
{
    const UpgradeItemData& row = upgrade.data;
    const auto next = static_cast<std::size_t>(upgrade.Rank());
    if (row.ID == 1) // chairs
        ShowNumbers(row.Property1);
    else // the table holds the seconds of all ranks together
        ShowGain(row.EffectKey1, row.EffectProperty1, row.Property2.at(next) - row.Property2.at(next - 1));
}
