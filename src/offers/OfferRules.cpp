#include "offers/OfferRules.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"

DataIAP& OfferRules::Saved()
{
    return DataManager::GetDataModel().iap;
}

bool OfferRules::SetOnce(DataKey::Key key)
{
    if (Saved().GetInt(key) != 0)
        return false;
    Saved().SetInt(key, 1);
    return true;
}

bool OfferRules::HasSpent()
{
    return GameSetting::TotalBuyIAP() != 0;
}
