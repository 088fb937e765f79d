#pragma once

#include "core/Clocks.h"
#include "map/RunningMap.h"
#include "popups/EffectController.h"

// A test of what lets players come back, on a clock that it moves.
class RunningRetention : public RunningMap
{
protected:
    static constexpr double kDay = 24 * 3600;

    RunningRetention()
    {
        MapChain::Only(
            {MapStep::CanAutoWelcomeBack, MapStep::CanAutoShowAchievementNoti, MapStep::CanAutoShowPopupDeco});
        HireAll();
    }

    static void Pass(double seconds) { Clocks::SetUtc(Clocks::Utc() + seconds); }
    static void SetTime(int day, int hour, int minute, int second = 0) // of June 2024
    {
        constexpr double kFirst = 1717200000; // 1 June, 0:00
        Clocks::SetUtc(kFirst + (day - 1) * kDay + hour * 3600 + minute * 60 + second);
    }
    void Tap(const std::string& name)
    {
        game.Until([&] { return game.CanTap(name); }, 20);
        Play(0.6); // in which a new popup ignores taps
        game.Tap(name);
    }
    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }
    static int Coins() { return DataManager::GetWorldmapCoin(1); }
};
