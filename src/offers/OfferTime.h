#pragma once

#include "data/DataKey.h"

#include <string>

// The moment at which an offer ends, in the player's purchases. It is one of the server's clock.
class OfferTime
{
public:
    constexpr explicit OfferTime(DataKey::Key key) : key(key) {}

    std::string Text() const;
    bool IsSet() const { return !Text().empty(); }
    bool Runs() const;       // false where the text is no date
    int SecondsLeft() const; // whole ones, below 0 once it has passed; -1 where the text is no date

    void Start(double seconds) const; // from now on
    void Clear() const;
    // Ends no later than that from now on: the clock was ahead when the offer began. Returns whether it did.
    bool Limit(double seconds) const;

private:
    DataKey::Key key;
};
