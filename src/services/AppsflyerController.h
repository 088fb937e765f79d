#pragma once

#include <functional>
#include <string>
#include <vector>

// Tells the service that knows from which advert a player came. None is behind it: events go to whoever takes them.
class AppsflyerController
{
public:
    using Values = std::vector<std::pair<std::string, std::string>>;
    static inline std::function<void(const std::string& event, const Values& values)> sink;

    static void CustomEvent(const std::string& event) { Send(event, {}); }
    static void TrackInAppPurchase(float dollars, const std::string& productId);
    static void TrackAdRevenue(const std::string& adUnit, const std::string& adType, const std::string& adPlace,
                               double revenue); // in dollars

private:
    static void Send(const std::string& event, const Values& values)
    {
        if (sink)
            sink(event, values);
    }
};
