/*
 * Shows the next gain of a machine, first in places and then in percent.
 */
#include "hospital/UpgradeDeviceItem.h"
#include "foundation/UpgradeData.h"

void UpgradeDeviceItem::ShowEffect()
{
    const UpgradeItemData& row = upgrade.data;
    const int places = static_cast<int>(row.Property1.size()), rank = upgrade.Rank();
    if (rank < places)
        return ShowNumbers(row.Property1);
    // With 3 places, ranks 1 and 2 show numbers; rank 3 reads Property2[1] and rank 4 reads
    // Property2[2].
    const int percent = row.Property2.at(static_cast<std::size_t>(rank - places + 1));
    if (places > 1)
        ShowGain(row.EffectKey2, row.EffectProperty2, percent);
    else
        ShowGain(row.EffectKey1, row.EffectProperty1, percent);
}

void UpgradeDeviceItem::AfterUpgrade()
{
    // Cards that borrow this device's picture redraw on it.
    EventDispatcher::Instance.Dispatch(EventName::SetUIRevenueWhenUpgradeDevice, upgrade.data.ID);
}
