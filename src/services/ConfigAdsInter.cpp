/*
 * Decides whether an advert may come up after a win, a loss, a pause or an endless round. The
 * three level checks hand their own settings to CanShow, while the endless one looks at no level.
 * SetTimeShowAds starts the delay that all four respect.
 */
#include "services/ConfigAdsInter.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/PurchaseKeys.h"
#include "foundation/SharedTables.h"
#include "foundation/TimeUtils.h"

namespace
{
bool HasNoAds()
{
    return DataManager::GetDataModel().iap.GetInt(DataKey::IAPKey::NoAds) == 1;
}

bool IsTier1()
{
    return std::ranges::count(SharedTables::lstCountryT1,
                              DataManager::GetDataModel().common.GetString(DataKey::CommonKey::CountryCode)) > 0;
}

// Every so many levels after the first one; 0: only after that.
bool CanShow(int state, int level, int unlock, int everyTier1, int every)
{
    // A false from CheckTimeAdsGame means that the delay is over, so true blocks the advert here.
    if (HasNoAds() || state == 0 || ConfigAdsInter::CheckTimeAdsGame() || level < unlock)
        return false;
    const int frequency = IsTier1() ? everyTier1 : every;
    // With unlock 5 and frequency 3, levels 5, 8 and 11 pass. Testing for 0 first also keeps the
    // remainder from dividing by it.
    return level == unlock || (frequency != 0 && (level - unlock) % frequency == 0);
}
}

bool ConfigAdsInter::CheckShowAdsInterGamewin(int level)
{
    return CanShow(StateAdsGamewin, level, LevelUnlockAdsGamewin, FrequencyT1_Gamewin, Trequency_Gamewin);
}

bool ConfigAdsInter::CheckShowAdsInterGamelose(int level)
{
    return CanShow(StateAdsGamelose, level, LevelUnlockAdsGamelose, FrequencyT1_Gamelose, Trequency_Gamelose);
}

bool ConfigAdsInter::CheckShowAdsInterGamepause(int level)
{
    return CanShow(StateAdsGamepause, level, LevelUnlockAdsGamepause, FrequencyT1_Gamepause, Trequency_Gamepause);
}

bool ConfigAdsInter::CheckShowAdsInterGameEndLess()
{
    return !HasNoAds() && StateAdsEndLessMode != 0 && !CheckTimeAdsGame();
}

bool ConfigAdsInter::CheckTimeAdsGame()
{
    const double passed = TimeUtils::GetStableServerTime() - dtBeginShowAds;
    // With a delay of 60, 59 seconds are too early and 60 are enough.
    return passed >= 0 && passed < TimeDelayAdsInter; // below 0 the clock was set back
}

void ConfigAdsInter::SetTimeShowAds()
{
    dtBeginShowAds = TimeUtils::GetStableServerTime();
}
