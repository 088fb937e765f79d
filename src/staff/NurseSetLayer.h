#pragma once

#include "core/GameObject.h"

class NurseMovement;

// The order in which the nurse is drawn on the way between two points, whichever way she goes.
struct LegOrder
{
    int from = 0, to = 0, order = 0;
};
FIELDS(LegOrder, from, to, order)

// Puts the nurse before or behind the furniture. Beds and counters overlap her, so each hospital says it by hand.
class NurseSetLayer final : public Component
{
public:
    std::vector<int> pointOrders;    // of each point; one that isn't listed changes nothing
    std::vector<LegOrder> legOrders; // the last one that fits counts

    Ref<NurseMovement> nurseMovement;

    void OnEnable() override;

    void SetLayer(int hos);
    void SetLayerInPoint(int idPoint);
    void SetLayerMove(Vec2 posCurrent, Vec2 posEnd);
    void SetLayerMoveBed(Vec2 posCurrent, Vec2 posEnd);
};
FIELDS(NurseSetLayer, pointOrders, legOrders)
