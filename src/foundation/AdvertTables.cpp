/*
 * Copies the settings for interstitial adverts from two tables into the static fields of
 * ConfigAdsInter. The remote table covers a won, a lost and a paused game, with unlock levels
 * picked by the player's country; the other covers the endless mode of the current hospital. Where
 * a table has no matching row, the fields keep what they held.
 */
#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/SharedTables.h"
#include "foundation/TableFiles.h"
#include "startup/services/ConfigAdsInter.h"

void SharedTables::LoadDataAdsInterRemote()
{
    // Filled at the first call and kept, while the endless table below is read anew each time.
    if (dictAdsInterRemote.Empty())
        dictAdsInterRemote = TableFiles::Load<decltype(dictAdsInterRemote)>("AdsInterRemote");
    const auto* const places = dictAdsInterRemote.Find(1);
    if (!places)
        return;

    // The places are known by position alone: 0 is win, 1 lose, 2 pause.
    const AdsInterRemote &win = places->at(0), &lose = places->at(1), &pause = places->at(2);
    const std::string country = DataManager::GetDataModel().common.GetString("country_code");
    const bool tier1 = std::ranges::count(lstCountryT1, country) > 0;
    // The country settles just the unlock level here; both frequencies are handed on as they are.
    const auto unlock = [&](const AdsInterRemote& place) { return tier1 ? place.LevelUnlockT1 : place.LevelUnlock; };

    ConfigAdsInter::StateAdsGamewin = win.ShowEvery;
    ConfigAdsInter::FrequencyT1_Gamewin = win.FrequencyT1;
    ConfigAdsInter::Trequency_Gamewin = win.Trequency;
    // The one delay comes from the win entry.
    ConfigAdsInter::TimeDelayAdsInter = win.TimeDelay;
    ConfigAdsInter::LevelUnlockAdsGamewin = unlock(win);

    ConfigAdsInter::StateAdsGamelose = lose.ShowEvery;
    ConfigAdsInter::FrequencyT1_Gamelose = lose.FrequencyT1;
    ConfigAdsInter::Trequency_Gamelose = lose.Trequency;
    ConfigAdsInter::LevelUnlockAdsGamelose = unlock(lose);

    ConfigAdsInter::StateAdsGamepause = pause.ShowEvery;
    ConfigAdsInter::FrequencyT1_Gamepause = pause.FrequencyT1;
    ConfigAdsInter::Trequency_Gamepause = pause.Trequency;
    ConfigAdsInter::LevelUnlockAdsGamepause = unlock(pause);
}

void SharedTables::LoadDataAdsInterEndLess()
{
    adsInterEndLessMode = TableFiles::Load<decltype(adsInterEndLessMode)>("EndlessMode_AdsInter");
    const AdsInterEndLessMode* const row = adsInterEndLessMode.Find(GameSetting::IDHospital());
    if (!row)
        return;
    ConfigAdsInter::StateAdsEndLessMode = row->enabled;
    ConfigAdsInter::LevelfrequencyEndLessMode = row->frequency;
}
