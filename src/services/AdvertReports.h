#pragma once

#include "services/Report.h"

// Adverts that were asked for, shown and watched to their end.
struct AdvertReports
{
    static constexpr PlacedReport TrackClickAdsInter{"ClickAdsInter", kPlayed | kUser};
    static constexpr PlacedReport TrackShowAdsInter{"ShowAdsInter", kPlayed | kUser};
    static constexpr PlacedReport TrackClickAdsReward{"ClickAdsReward", kPlayed};
    static constexpr PlacedReport TrackShowAdsReward{"ShowAdsReward", kPlayed};

    static void TrackCompleteAdsInter(Analytics::Parameters parameters);
    // By whoever gives the reward.
    static void TrackAdsRewardComplete(Analytics::Parameters parameters, const std::string& location);
};
