#include "services/AppsflyerController.h"

#include "data/DataLoginUtils.h"
#include "foundation/GameSetting.h"

#include <cstdio>

namespace
{
// Up to five digits behind the point, and none before it where there would be a 0: ".6237", "" for nothing.
std::string Short(float amount)
{
    char text[64];
    std::snprintf(text, sizeof text, "%.5f", static_cast<double>(amount));
    std::string result = text;
    result.erase(result.find_last_not_of('0') + 1);
    if (result.ends_with('.'))
        result.pop_back();
    return result.starts_with('0') ? result.substr(1) : result;
}
}

void AppsflyerController::TrackInAppPurchase(float dollars, const std::string& productId)
{
    constexpr float kStays = 0.63f; // of the price
    Send("af_purchase", {{"af_currency", "USD"},
                         {"af_content_id", productId},
                         {"af_revenue", Short(dollars * kStays)},
                         {"af_quantity", "1"}});
}

void AppsflyerController::TrackAdRevenue(const std::string& adUnit, const std::string& adType,
                                         const std::string& adPlace, double revenue)
{
    Send("ad_revenue", {{"monetizationNetwork", "monetizationNetworkEx"},
                        {"mediationNetwork", "StandIn"},
                        {"currency", "USD"},
                        {"revenue", GameSetting::GetExactFormat(revenue)},
                        {"country", DataLoginUtils::PlayerCountryCode()},
                        {"ad_unit", adUnit},
                        {"ad_type", adType},
                        {"placement", adPlace}});
}
