#pragma once

#include "data/DataCurrency.h"
#include "store/TableOfferHoliday.h"

// The rules of an offer that a holiday opens: between two dates, and by itself after some levels.
struct HolidayOffer
{
    std::size_t row; // of the table
    DataKey::Key endTime, purchased, shown, shownToo;
    const ModuleFloat DataCurrency::*wins;
    const ModuleFloat DataCurrency::*losses;

    bool CanShowButton() const;
    bool CanAutoShowPopup() const;
    int GetTimeStart() const;     // seconds; below 0 once it has begun, or without a date
    int GetTimeCountDown() const; // seconds; below 0 without a date
    bool ShowsNoAds() const { return Row().Noads == 1; }
    void SaveData() const; // it was bought; the money spent doesn't count that yet

private:
    const OfferHolidayItemData& Row() const;
};
