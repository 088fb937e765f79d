#pragma once

#include <functional>

// What the player may choose about his doctors when he comes to the map. False when there is nothing to choose;
// else nextStep follows the choice.
class DoctorChoice
{
public:
    static bool HasNewOne(); // the level to come needs him

    static bool CheckShowChooseDoctor(const std::function<void()>& nextStep);

    // In hospital 4 a new specialty and one more doctor may come with the same level.
    static bool CheckShowChooseDoctor1Hos4(const std::function<void()>& nextStep);
    static bool CheckShowChooseDoctor2Hos4(const std::function<void()>& nextStep);
};
