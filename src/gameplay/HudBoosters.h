#pragma once

#include "gameplay/HudGoal.h"
#include "gameplay/ModelBooster.h"

// The boosters on the level's screen: those to tap, and those that were chosen before.
class HudBoosters : public HudGoal
{
public:
    Ref<GameObject> objBoost; // all that can be tapped
    Ref<ModelBooster> _freeze, _robotService, _cleanMachine;
    std::vector<Ref<GameObject>> IconBoost, objInfinity; // chosen before: speed, double revenue, machines, doctors
    std::vector<Ref<ProgressBar>> lstProgressBar;
    Ref<Image> imgBlur;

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
    void AnimUseBoost();

protected:
    void CheckEnoughBoost(BOOST_TYPE boostType, const std::function<void()>& onEnoughBoost);
    void CheckPosObjBoost();

private:
    Ref<ModelBooster> ButtonOf(BOOST_TYPE boostType) const;
    void Freeze();
    void ServeAll();
    void CleanBeds();
};
FIELDS(HudBoosters, objBoost, _freeze, _robotService, _cleanMachine, IconBoost, objInfinity, lstProgressBar, imgBlur)
OPERATIONS(HudBoosters, ClickBtnBoostFreeze, ClickBtnBoostRobotService, ClickBtnBoostCleanMachine)
