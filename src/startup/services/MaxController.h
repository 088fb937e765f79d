#pragma once

#include "foundation/NotBuilt.h"
#include "foundation/SingletonPersistent.h"

// Shows adverts.
class MaxController final : public SingletonPersistent<MaxController>
{
public:
    void ShowInterstitial(const std::string&) { NotBuilt("adverts"); }
    // The action gets whether the player has earned the reward.
    void ShowRewardedAd(const std::function<void(bool)>& action, const std::string&, const std::string&)
    {
        NotBuilt("adverts");
        action(false);
    }
};
