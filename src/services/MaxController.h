#pragma once

#include "foundation/SingletonPersistent.h"
#include "services/AdvertUnit.h"

// Shows adverts: those that come between levels, and those that the player watches for a reward.
class MaxController final : public SingletonPersistent<MaxController>
{
public:
    void DoInit(); // loads the first of each kind

    void ShowInterstitial(const std::string& location); // if there is one
    bool IsRewardedAdReady() const { return rewarded.IsReady(); }
    // The action always gets its answer, once: whether the player has earned the reward.
    void ShowRewardedAd(const std::function<void(bool)>& action, const std::string& AdPlace,
                        const std::string& location);

private:
    static void ReportRevenue(const char* unit, const char* format, const std::string& placement);

    AdvertUnit interstitial{*this, StandInAdverts::Kind::Interstitial};
    AdvertUnit rewarded{*this, StandInAdverts::Kind::Rewarded};
};
