#pragma once

#include "core/Geometry.h"
#include "core/Routine.h"

class CusObject;

// What a patient gets from the Robot Service booster.
class CusRobotService
{
public:
    explicit CusRobotService(CusObject& cus) : _cus(cus) {}

    void Use(Vec2 from);
    bool IsComing() const { return isAnimServe; }

private:
    void ServeAll();
    static Routine FinishServe(Ref<CusObject> cus);

    CusObject& _cus;
    bool isAnimServe = false; // it is on its way
};
