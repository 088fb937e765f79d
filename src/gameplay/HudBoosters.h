#pragma once

#include "gameplay/HudChosen.h"
#include "gameplay/ModelBooster.h"

// The boosters that are tapped while the level runs.
class HudBoosters : public HudChosen
{
public:
    Ref<GameObject> objBoost; // all of them
    Ref<GameObject> frost;    // over the ward while nobody loses patience
    Ref<ModelBooster> _freeze, _robotService, _cleanMachine;

    void LoadInfoBoot();
    void UpdateBoostQuantity();
    void ClickBtnBoostFreeze();
    void ClickBtnBoostRobotService();
    void ClickBtnBoostCleanMachine();
    void UsingBoostFreeze();
    void UsingBoostRobotService();
    void UsingBoostCleanMachine();
    void ShowTimeLeft(BOOST_TYPE boostType, float part);
    Vec2 PlaceOf(BOOST_TYPE boostType) const;

protected:
    void CheckEnoughBoost(BOOST_TYPE boostType, const std::function<void()>& onEnoughBoost);
    void CountTimeCleanMachine(); // every second: while it is unlimited, it cleans by itself

private:
    Ref<ModelBooster> ButtonOf(BOOST_TYPE boostType) const;
    void Freeze();
    void ServeAll();
    void CleanBeds();
    bool CleanDirtyBeds(); // false when there is none
};
FIELDS(HudBoosters, objBoost, frost, _freeze, _robotService, _cleanMachine)
OPERATIONS(HudBoosters, ClickBtnBoostFreeze, ClickBtnBoostRobotService, ClickBtnBoostCleanMachine)
