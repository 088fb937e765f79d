/*
 * Keeps an offer's end as text under one key of the saved purchases, so two OfferTime values with
 * the same key share one end.
 */
#include "offers/OfferTime.h"

#include "foundation/StoredTime.h"
#include "foundation/TimeUtils.h"
#include "offers/OfferRules.h"

std::string OfferTime::Text() const
{
    return OfferRules::Saved().GetString(key);
}

bool OfferTime::Runs() const
{
    return StoredTime::Until(Text()).value_or(0) > 0;
}

int OfferTime::SecondsLeft() const
{
    return StoredTime::SecondsLeft(Text()).value_or(-1);
}

void OfferTime::Start(double seconds) const
{
    OfferRules::Saved().SetString(key, StoredTime::In(seconds));
}

bool OfferTime::Limit(double seconds) const
{
    // No readable end counts as 0 and is left alone under a positive limit.
    if (StoredTime::Until(Text()).value_or(0) <= seconds || !TimeUtils::IsKnown(TimeUtils::GetStableServerTime()))
        return false;
    Start(seconds);
    return true;
}

void OfferTime::Clear() const
{
    OfferRules::Saved().SetString(key, "");
}
