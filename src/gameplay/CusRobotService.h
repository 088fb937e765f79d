#pragma once

#include "gameplay/CusTreatment.h"

// What a patient gets from the Robot Service booster.
class CusRobotService : public CusTreatment
{
public:
    bool isAnimServe = false; // it is on its way

    void UseBoostRobotService(Vec2 from);

private:
    void ServeAll();
    Routine FinishServe();
};
