#include "services/AdvertReports.h"

#include "foundation/SavedValue.h"

namespace
{
constexpr SavedInt kInterstitials{"totalAdsInter"}, kRewarded{"totalAdsReward"}; // since the game started

std::string CountOne(const SavedInt& total)
{
    total(total() + 1);
    return std::to_string(total());
}
}

void AdvertReports::TrackCompleteAdsInter(Analytics::Parameters parameters)
{
    parameters["TotalAds"] = CountOne(kInterstitials);
    Analytics::Send("CompleteAdsInter", WithContext(std::move(parameters), kPlayed | kUser));
}

void AdvertReports::TrackAdsRewardComplete(Analytics::Parameters parameters, const std::string& location)
{
    parameters["Location"] = location;
    parameters["TotalAds"] = CountOne(kRewarded);
    Analytics::Send("CompleteAdsReward", WithContext(std::move(parameters), kPlayed | kUser));
    Analytics::Send("RewardedAd", {{"Location", location}, {"Placement", "60938485"}, {"Network", "StandIn"}});
    Analytics::Send("User_WatchAds");
}
