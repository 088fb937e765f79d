#include "offers/NewBeginningManager.h"

#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "offers/OfferRules.h"
#include "offers/OfferTime.h"
#include "offers/StarterPackManager.h"

namespace
{
namespace Keys = DataKey::IAPKey;

constexpr OfferTime kTime{Keys::NewBeginningTime};
}

StoreItemData NewBeginningManager::data()
{
    return OfferRules::Catalogue().NewBeginning.at(0);
}

bool NewBeginningManager::CanShowButton()
{
    const TableLevelUnlockFeature& levels = OfferRules::Levels();
    const int level = GameSetting::IDHospital() == 1 ? levels.Level_unlock_Starting : levels.Level_unlock_NewBegin;
    if (!GameUtils::CheckUnlockFeature(level) || OfferRules::IsSet(Keys::NewBeginningPurchased))
        return false;
    kTime.Limit(data().Time);
    if (kTime.IsSet())
        return kTime.Runs();
    if (!OfferRules::IsSet(Keys::StarterPackPurchased) && !StarterPackManager::RanOut())
        return false;
    kTime.Start(data().Time);
    return true;
}

bool NewBeginningManager::CanAutoShowPopup()
{
    return CanShowButton() && OfferRules::SetOnce(Keys::NewBeginningShowed);
}

int NewBeginningManager::GetTimeCountDown()
{
    return kTime.SecondsLeft();
}

void NewBeginningManager::SaveData()
{
    OfferRules::Saved().SetInt(Keys::NewBeginningPurchased, 1);
}

void NewBeginningManager::ResetData()
{
    kTime.Clear();
    OfferRules::Saved().SetInt(Keys::NewBeginningPurchased, 0);
}
