#include "offers/OfferTime.h"

#include "foundation/DateTimeUtils.h"
#include "foundation/TimeUtils.h"
#include "offers/OfferRules.h"

std::string OfferTime::Text() const
{
    return OfferRules::Saved().GetString(key);
}

bool OfferTime::Runs() const
{
    return Until(Text()).value_or(0) > 0;
}

int OfferTime::SecondsLeft() const
{
    return static_cast<int>(Until(Text()).value_or(-1));
}

void OfferTime::Start(double seconds) const
{
    const DateTime end = TimeUtils::GetStableServerTime().AddSeconds(seconds);
    OfferRules::Saved().SetString(key, DateTimeUtils::ToStringFormatExact(end));
}

void OfferTime::Clear() const
{
    OfferRules::Saved().SetString(key, "");
}

std::optional<double> OfferTime::Until(const std::string& time)
{
    const auto end = DateTime::Parse(time);
    return end ? std::optional(*end - TimeUtils::GetStableServerTime()) : std::nullopt;
}
