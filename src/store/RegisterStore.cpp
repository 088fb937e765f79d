#include "store/RegisterStore.h"

#include "popups/BackKey.h"
#include "popups/Showcase.h"
#include "store/IAPRewardController.h"

namespace
{
void ShowRewards(std::size_t count)
{
    using enum REWARD_TYPE;
    std::vector<GameRewardItem> rewards{{GEM, 150},  {COIN, 3000},      {INFINITY_HEART, 3600},
                                        {ROCKET, 2}, {FREEZE, 3},       {DOUBLEREVENUE, 1},
                                        {AVATAR, 3}, {ROBOTSERVICE, 2}, {CLEANMACHINE, 2}};
    rewards.resize(std::min(count, rewards.size()));
    IAPRewardController::Open(rewards);
}

bool IsDelivering()
{
    return static_cast<bool>(IAPRewardController::Instance);
}
}

void RegisterStore()
{
    RegisterStoreTables();
    ComponentTypes::Add<IAPRewardController>("IAPRewardController");
    BackKey::Add(IsDelivering);
    Showcase::Add("UIIAPReward", [] { ShowRewards(4); });
    Showcase::Add("UIIAPReward1", [] { ShowRewards(1); });
    Showcase::Add("UIIAPReward9", [] { ShowRewards(9); });
}
