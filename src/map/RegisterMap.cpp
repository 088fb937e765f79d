#include "map/RegisterMap.h"

#include "map/MapController.h"
#include "map/TopbarManager.h"

void RegisterMap()
{
    ComponentTypes::Add<MapController>("MapController");
    ComponentTypes::Add<TopbarManager>("TopbarManager");
    ComponentTypes::Add<TopbarMapController>("TopbarMapController");
}
