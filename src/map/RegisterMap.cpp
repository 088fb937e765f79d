#include "map/RegisterMap.h"

#include "map/AnimCusMap.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "map/NeedMoreCard.h"
#include "map/TopbarManager.h"

void RegisterMap()
{
    RegisterMapTables();
    ComponentTypes::Add<AnimCusMap>("AnimCusMap");
    ComponentTypes::Add<MapButtonController>("MapButtonController");
    ComponentTypes::Add<MapController>("MapController");
    ComponentTypes::Add<NeedMoreCard>("NeedMoreCard");
    ComponentTypes::Add<TopbarManager>("TopbarManager");
    ComponentTypes::Add<TopbarMapController>("TopbarMapController");
}
