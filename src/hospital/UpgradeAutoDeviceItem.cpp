/*
 * Describes the effect in words only, so no arrow appears.
 */
#include "hospital/UpgradeAutoDeviceItem.h"

void UpgradeAutoDeviceItem::ShowEffect()
{
    Card()->ShowEffect(upgrade.data.EffectKey1, upgrade.data.EffectProperty1, {});
}
