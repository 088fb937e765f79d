#pragma once

#include "gameplay/CusTreatment.h"

// A patient: comes in, waits his turn, is treated or leaves.
class CusObject final : public CusTreatment
{
public:
    int IDNumOrder = 0; // what he asked for last

    void OnFrame() override;

    void LoadInfoOrder(bool isSos);
    void LoadOrder();
    void CusMoveTo(); // to his place in the queue

    // Draws what he needs into the list. An id other than 0 is that order; `ListOrder` replaces the draw from a group.
    void RandomOrderCus(std::vector<int>& ListOrderGroup, int IdOrder, const std::vector<int>& ListOrder);

private:
    void WalkIn();
    Routine IEMoveTo();

    bool b1_on = false, br1_on = false, isAc = false;
};
