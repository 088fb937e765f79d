/*
 * Turns the money spent into tier 1, 2 or 3; datas needs three rows.
 */
#include "store/StoreTypeTable.h"

#include "foundation/GameSetting.h"

int StoreTypeTable::Tier() const
{
    const float spent = GameSetting::TotalBuyIAP();
    if (spent > datas.at(2).Buy)
        return 3;
    return spent >= datas.at(1).Buy ? 2 : 1;
}
