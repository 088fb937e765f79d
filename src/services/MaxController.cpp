/*
 * Shows interstitial and rewarded adverts and reports each stage to the analytics services: asked
 * for, displayed, closed. DoInit loads one advert of each kind. A show call passes on a closing
 * callback that does the rest once the advert is over, such as starting the delay between
 * interstitials or answering the caller about the reward.
 */
#include "services/MaxController.h"

#include "audio/Audio.h"
#include "foundation/GameSetting.h"
#include "services/AppsflyerController.h"
#include "services/ByteBrewTracking.h"
#include "services/ConfigAdsInter.h"
#include "services/MyFirebase.h"
#include "services/MyFirebaseTracking.h"

void MaxController::DoInit()
{
    interstitial.Load();
    rewarded.Load();
}

void MaxController::ShowInterstitial(const std::string& location)
{
    AppsflyerController::CustomEvent("af_inters_show");
    // Sent before it is known whether there is an advert, so clicks can outnumber the displays
    // reported further down.
    ByteBrewTracking::TrackClickAdsInter({}, location);
    // The location is captured by value, because the callback may run after this call has
    // returned.
    const auto closed = [location](bool)
    {
        ByteBrewTracking::TrackCompleteAdsInter({{"Location", location}});
        // The delay that ConfigAdsInter checks runs from the closing of the advert, not from its
        // start.
        ConfigAdsInter::SetTimeShowAds();
        ReportRevenue("interstitial", "INTER", location);
    };
    if (!interstitial.Show(closed))
        return;
    ++GameSetting::countAdsInter;
    ByteBrewTracking::TrackShowAdsInter({}, location);
    AppsflyerController::CustomEvent("af_inters_displayed");
}

void MaxController::ShowRewardedAd(const std::function<void(bool)>& action, const std::string& AdPlace,
                                   const std::string& location)
{
    ByteBrewTracking::TrackClickAdsReward({}, location);
    AppsflyerController::CustomEvent("af_rewarded_show");
    const auto closed = [action, AdPlace](bool watched)
    {
        Audio::MasterVolume(1);
        // Closed adverts count here whether or not they were watched to the end; only the action
        // learns the difference.
        GameSetting::CountAdsReward(GameSetting::CountAdsReward() + 1);
        MyFirebaseTracking::SetIAACount(GameSetting::CountAdsReward());
        ReportRevenue("rewarded", "REWARDED", AdPlace);
        if (action)
            action(watched);
    };
    if (rewarded.Show(closed))
    {
        // The closing callback turns the sound on again. It has to run after this line, or the
        // game would stay silent.
        Audio::MasterVolume(0); // the advert has sounds of its own
        ByteBrewTracking::TrackShowAdsReward({}, location);
        AppsflyerController::CustomEvent("af_rewarded_displayed");
    }
    else if (action)
        action(false);
}

// One closed advert is reported to three services, each with its own names for the same facts. The
// amount is a formatted text for ByteBrewTracking and a number for the other two.
void MaxController::ReportRevenue(const char* unit, const char* format, const std::string& placement)
{
    constexpr const char* kNetwork = "StandIn";
    constexpr double kDollars = 0; // which it pays
    AppsflyerController::TrackAdRevenue(unit, format, placement, kDollars);
    ByteBrewTracking::CustomEventTracking("RevenueAds", {{"NetworkName", kNetwork},
                                                         {"AdUnitIdentifier", unit},
                                                         {"AdFormat", format},
                                                         {"Placement", placement},
                                                         {"Revenue", GameSetting::GetExactFormat(kDollars)}});
    MyFirebase::TrackEvent("ad_impression", {{"ad_platform", kNetwork},
                                             {"ad_source", kNetwork},
                                             {"ad_unit_name", unit},
                                             {"ad_format", format},
                                             {"currency", "USD"},
                                             {"value", kDollars}});
}
