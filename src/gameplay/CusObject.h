#pragma once

#include "gameplay/CusRobotService.h"

// A patient: comes in, waits his turn, is treated or leaves.
class CusObject final : public CusRobotService
{
public:
    void OnFrame() override;

    void LoadInfoOrder(bool isSos);
    void LoadOrder();
    void CusMoveTo(int place); // in the queue
    void EnterQueue();

    // The things of one order: a group stands for two or three of its things. Never none.
    static std::vector<int> ThingsOf(int order);

    // Draws what he needs into the list. An id other than 0 is that order; `ListOrder` replaces the draw from a group.
    void RandomOrderCus(std::vector<int>& ListOrderGroup, int IdOrder, const std::vector<int>& ListOrder);

private:
    void WalkIn();
    void WalkQueue();
    void GoToPlace();
    void Arrive();
    void TakeSeat();
};
