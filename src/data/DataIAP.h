#pragma once

#include "data/DataKey.h"
#include "data/ModuleValue.h"
#include "data/PurchaseKeys.h"

// Purchases and the state of every offer.
class DataIAP final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::IAP; }

    const ModuleText UserType{this, DataKey::IAPKey::UserType, "F0"};  // the tier by what the player spends
    const ModuleFloat TotalBuyIAP{this, DataKey::IAPKey::TotalBuyIAP}; // dollars; write it through GameSetting
    const ModuleText TimeCountDownFreeGem{this, DataKey::IAPKey::TimeCountDownFreeGem}; // the next free gems
};
