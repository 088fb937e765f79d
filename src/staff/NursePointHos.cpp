#include "staff/NursePointHos.h"

#include "foundation/TableFiles.h"
#include "staff/NurseController.h"

void NursePointHos::OnEnable()
{
    nurseMovement = NurseController::Instance->nurseMovement;
    List_Point = NurseController::Instance->List_Point;
    routes = TableFiles::Load<Routes>("NurseRoutes_" + std::to_string(hospital));
}

void NursePointHos::SetPointHos()
{
    pointEnd = NurseController::Instance->pointEnd;
}

void NursePointHos::IntStart()
{
    const auto ways = routes.Find(static_cast<int>(NurseController::Instance->intStart));
    const auto way = ways ? ways->Find(static_cast<int>(NurseController::Instance->intEnd)) : nullptr;
    std::vector<Ref<GameObject>> points;
    if (way)
        for (const int index : *way)
            if (index >= 0 && index < std::ssize(List_Point)) // a published ward may be older than the game
                points.push_back(List_Point[static_cast<std::size_t>(index)]);
    SetNextPoint(points);
}

void NursePointHos::SetNextPoint(const std::vector<Ref<GameObject>>& points)
{
    nurseMovement->pointEnd = pointEnd->Position();
    const std::array slots{&nurseMovement->point1, &nurseMovement->point2, &nurseMovement->point3,
                           &nurseMovement->point4, &nurseMovement->point5};
    for (std::size_t i = 0; i < slots.size(); ++i)
        *slots[i] = i < points.size() && points[i] ? points[i]->Position() : nurseMovement->pointEnd;
}
