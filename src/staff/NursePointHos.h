#pragma once

#include "core/GameObject.h"
#include "core/OrderedMap.h"
#include "devices/RouteCode.h"

class NurseMovement;

// The ways of the nurse: for each device where she stands and each one she is sent to, the points that she passes.
class NursePointHos final : public Component
{
public:
    // From the table "NurseRoutes_" and the number of the hospital: indices of its points, by start and by target.
    using Routes = OrderedMap<int, OrderedMap<int, std::vector<int>>>;

    int hospital = 1;

    Ref<NurseMovement> nurseMovement;
    std::vector<Ref<GameObject>> List_Point;
    Ref<GameObject> pointEnd; // where she stands at the device that she goes to

    void OnEnable() override;

    void SetPointHos();
    void IntStart();                                               // gives her the way from intStart to intEnd
    void SetNextPoint(const std::vector<Ref<GameObject>>& points); // up to five; a missing one is the end

private:
    Routes routes;
};
FIELDS(NursePointHos, hospital)
