#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

class CusOrder;

// The laboratory: takes samples and gives results.
class DevicesCounterTest final : public Devices
{
public:
    Ref<GameObject> GrFinishOrder;      // the results
    std::vector<Ref<GameObject>> Point; // where the technician works and rests

    std::vector<int> Lst_IDMedicine, Lst_IdOrder; // results and open orders

    void AddOrder(int, int, Ref<CusOrder>, bool) { NotBuilt("the laboratory"); } // sample, sickness, bubble, idle
    void StartQTest() { NotBuilt("the laboratory"); }
    void ResetQTest(int) { NotBuilt("the laboratory"); } // the result that was taken
    void ServeFinishOrderBoost() { NotBuilt("the laboratory"); }
};
FIELDS(DevicesCounterTest, GrFinishOrder, Point)
