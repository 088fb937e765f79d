#pragma once

#include "foundation/GameRewardItem.h"

// The rules of the surprises from the map: the first of a day is free, each further one costs an advert.
class DailyRewardManager
{
public:
    static constexpr const char* kButton = "btnDailyReward"; // on the map

    static int CurrentTimes(); // taken today
    static int MaxTimes();

    static bool CanShowButton(); // hidden from the end of the day until the next one begins
    static bool CanWatchAds();
    static int GetTimeCountDown(); // whole seconds until the day ends; -1 while there is no end

    // What the next surprise holds. It is not given yet, nor counted.
    static std::vector<GameRewardItem> RandomReward();
    static void SaveData(); // counts it

    static void ResetData(); // a new day begins
};
