#pragma once

#include <functional>
#include <vector>

struct HospitalItemData;

// What follows when a hospital is played through and decorated: the next one opens, with a gift.
class HospitalFinish
{
public:
    using Action = std::function<void()>;

    std::vector<int> lstIDReward, lstReward; // of the new hospital; empty when there is none
    bool isShowReward = false;               // it was shown on this visit

    // `priority` is the call before all other popups of the map, for the gift.
    void CheckFinishDecorHos(const Action& nextStep, bool priority);

    // Cards that are left once the last level is won: one a level, without those that were spent.
    static void SetUserAddCard();

private:
    static bool OpenSecondHospital(const Action& nextStep);
    bool OpenNext(int top, const Action& nextStep) const;
    static bool WasMissed(const HospitalItemData& hospital, const HospitalItemData& next);
    void FindReward(int top);
    void ShowReward(int hospital, const Action& nextStep);
};
