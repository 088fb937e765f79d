#pragma once

#include "data/DataKey.h"

// How often adverts of one kind are offered: so many a day, and some time apart. The player data forgets them at a new
// day.
struct AdvertCap
{
    DataKey::Key count, lastTime; // of the common module
    int most = 0;                 // a day
    int seconds = 0;              // from one to the next

    bool IsOpen() const;
    void Count() const; // one was watched to its end
};
