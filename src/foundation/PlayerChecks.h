#pragma once

#include "data/BOOST_TYPE.h"

#include <vector>

// What the player has reached and can afford.
class PlayerChecks
{
public:
    // The second argument gets how much is missing.
    static bool CheckEnoughCoin(int coinPrice, int& coinInsufficient);
    static bool CheckEnoughGem(int gemPrice, int& gemInsufficient);
    static bool CheckEnoughBoost(BOOST_TYPE boostType);

    static bool CheckUnlockFeature(int levelUnlock);
    static bool CheckFullUpgrade(); // every upgrade of every hospital up to the current one

    // Steps of the automatic popups that were taken so far, as "UIPiggyBank>UIStore". Adding a step that isn't the
    // next one of the list gives an empty text, and with it the player starts anew. Steps count from 1.
    static std::string AddStepAutoShowPopup(const std::vector<std::string>& listStep, const std::string& currentStep,
                                            int step);
    static bool CheckStepAutoShowPopup(const std::vector<std::string>& listStep, const std::string& currentStep);
};
