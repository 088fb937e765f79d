#pragma once

#include "core/Geometry.h"
#include "core/Routine.h"
#include "ui/Image.h"

class CusObject;

// What a patient gets from the Robot Service booster.
class CusRobotService
{
public:
    explicit CusRobotService(CusObject& cus) : _cus(cus) {}

    static constexpr float kFlight = 0.5f; // seconds
    // Copies of what a bubble shows fly there from the booster.
    static void Fly(Vec2 from, const std::vector<Ref<Image>>& things);

    void Use(Vec2 from);
    bool IsComing() const { return isAnimServe; }

private:
    void ServeAll();
    static Routine FinishServe(Ref<CusObject> cus);

    CusObject& _cus;
    bool isAnimServe = false; // it is on its way
};
