#pragma once

#include "data/DataIAP.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "store/TableStore.h"

// What the rules of all offers look at.
class OfferRules
{
public:
    static DataIAP& Saved();
    static const TableStore& Catalogue() { return *GameConfigManager::Instance->tableStore; }
    static const TableLevelUnlockFeature& Levels() { return GameConfigManager::Instance->tableLevelUnlockFeature; }
    static const TableGameConfig& Config() { return GameConfigManager::Instance->tableGameConfig; }

    static bool IsSet(DataKey::Key key) { return Saved().GetInt(key) == 1; }
    static bool SetOnce(DataKey::Key key); // true the first time
    static bool HasSpent();                // money, ever
};
