#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// Evaluates what the laboratory found.
class DevicesEvaluateTest final : public Devices
{
public:
    std::vector<int> Lst_IDMedicine, Lst_IdOrder, Lst_IdOrderNurse;

    void StartETest() { NotBuilt("the evaluation desk"); }
    void ResetQTest(int) { NotBuilt("the evaluation desk"); }
    void ServeFinishOrderBoost() { NotBuilt("the evaluation desk"); }
};
