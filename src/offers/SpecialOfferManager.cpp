/*
 * Runs the offer in turns of data().Time, with one pause after the first turn. CanShowButton does
 * the work: it checks the conditions, shortens ends that lie too far ahead, and starts the time or
 * the pause.
 */
#include "offers/SpecialOfferManager.h"

#include "foundation/GameUtils.h"
#include "foundation/StoredTime.h"
#include "offers/OfferRules.h"
#include "offers/OfferTime.h"

namespace
{
namespace Keys = DataKey::IAPKey;

constexpr OfferTime kTime{Keys::SpecialOfferTime}, kPause{Keys::SpecialOfferTimeCoolDown};
}

StoreItemData SpecialOfferManager::data()
{
    return OfferRules::Catalogue().SpecialOffer.at(0);
}

// It pauses after its first end only: the end of that pause is kept for good.
bool SpecialOfferManager::CanShowButton()
{
    if (!GameUtils::CheckUnlockFeature(OfferRules::Levels().Level_unlock_SpecialOffer) ||
        OfferRules::IsSet(Keys::SpecialOfferPurchased) || !OfferRules::IsSet(Keys::GreatDealsPurchased_3))
        return false;
    kTime.Limit(data().Time);
    kPause.Limit(OfferRules::Config().TimeCoolDownPackSpecial);
    if (kTime.Runs())
        return true;
    if (kTime.IsSet())
    {
        // A text that is no date keeps the offer hidden instead of starting it anew.
        if (!StoredTime::Until(kTime.Text()))
            return false;
        if (!kPause.IsSet())
            kPause.Start(OfferRules::Config().TimeCoolDownPackSpecial);
        // An unreadable pause counts as 1 second left, so it still holds the offer back. Once the
        // pause has passed, the code goes on to a new start.
        if (StoredTime::Until(kPause.Text()).value_or(1) > 0)
            return false;
    }
    kTime.Start(data().Time);
    return true;
}

bool SpecialOfferManager::CanAutoShowPopup()
{
    // A hidden offer leaves the mark for showing itself untouched.
    return CanShowButton() && OfferRules::SetOnce(Keys::SpecialOfferShowed1);
}

int SpecialOfferManager::GetTimeCountDown()
{
    return kTime.SecondsLeft();
}

void SpecialOfferManager::SaveData()
{
    OfferRules::Saved().SetInt(Keys::SpecialOfferPurchased, 1);
    kTime.Clear();
}

void SpecialOfferManager::ResetData()
{
    OfferRules::Saved().SetInt(Keys::SpecialOfferShowed1, 0);
    OfferRules::Saved().SetInt(Keys::SpecialOfferShowed2, 0);
}
