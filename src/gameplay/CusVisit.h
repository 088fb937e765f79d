#pragma once

#include "devices/DeviceSlot.h"
#include "devices/DevicesVisited.h"

class CusObject;

// The way of a patient from his bed to a machine, and back.
class CusVisit final : public Component
{
public:
    Ref<CusObject> _cus; // set by the template

    void Go(DeviceSlot slot); // or says that somebody else is there
    void Return();            // from wherever he is by now
    bool IsAway() const { return static_cast<bool>(machine); }
    void ShowReady(); // the machine has finished, but he stays

private:
    Routine Walk();

    Ref<DevicesVisited> machine;
    RoutineHandle walk;
};
FIELDS(CusVisit, _cus)
