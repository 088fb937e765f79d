#include "staff/NurseSetLayer.h"

#include "staff/NurseController.h"
#include "staff/Steps.h"

void NurseSetLayer::OnEnable()
{
    nurseMovement = NurseController::Instance->nurseMovement;
}

void NurseSetLayer::SetLayer(int hos)
{
    nurseMovement->anmin->order = hos;
}

void NurseSetLayer::SetLayerInPoint(int idPoint)
{
    if (const auto index = static_cast<std::size_t>(idPoint); index < pointOrders.size())
        SetLayer(pointOrders[index]);
}

void NurseSetLayer::SetLayerMove(Vec2 posCurrent, Vec2 posEnd)
{
    const auto& points = NurseController::Instance->List_Point;
    for (std::size_t i = 0; i < points.size(); ++i)
        if (Steps::IsAt(posCurrent, points[i]->Position()))
        {
            SetLayerInPoint(static_cast<int>(i));
            break;
        }
    SetLayerMoveBed(posCurrent, posEnd);
}

void NurseSetLayer::SetLayerMoveBed(Vec2 posCurrent, Vec2 posEnd)
{
    const auto& points = NurseController::Instance->List_Point;
    const auto isAt = [&](Vec2 place, int index)
    { return Steps::IsAt(place, points.at(static_cast<std::size_t>(index))->Position()); };
    for (const auto& [from, to, order] : legOrders)
        if ((isAt(posCurrent, from) && isAt(posEnd, to)) || (isAt(posEnd, from) && isAt(posCurrent, to)))
            SetLayer(order);
}
