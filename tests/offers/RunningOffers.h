#pragma once

#include "offers/OfferRules.h"
#include "offers/OfferScreen.h"
#include "seasonal/TableFashionWeek.h"
#include "store/RunningStore.h"

// A test of the offers, for a player who has reached all of them in hospital 1.
class RunningOffers : public RunningStore
{
protected:
    static constexpr double kHour = 3600, kDay = 24 * kHour;
    static constexpr int kLevel = 30;

    RunningOffers()
    {
        SetLevel(kLevel);
        GameSetting::Open_IAP_StarterPack = 1;
        GameConfigManager::Instance->tableFashionWeek.datas.clear(); // events show themselves, too
    }

    static void Pass(double seconds) { Clocks::SetUtc(Clocks::Utc() + seconds); }
    static bool Shows(const char* offer) { return OfferScreen::Find(offer).isShown(); }
    static bool ShowsItself(const char* offer) { return OfferScreen::Find(offer).showsItself(); }
};
