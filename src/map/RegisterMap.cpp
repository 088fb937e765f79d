#include "map/RegisterMap.h"

#include "data/NewDay.h"
#include "map/AnimCusMap.h"
#include "map/BoxReward2020.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "map/MysteriousGiftController.h"
#include "map/NeedMoreCard.h"
#include "map/TopbarManager.h"
#include "map/UIRewardBox.h"
#include "popups/BackKey.h"

namespace
{
// A star flies, or a box with rewards is open.
bool IsRewarding()
{
    const auto hub = MapButtonController::Instance;
    return (hub && hub->isClickSmile) || UIRewardBox::Instance || BoxReward2020::Instance;
}
}

void RegisterMap()
{
    RegisterMapTables();
    RegisterMapSteps();
    ComponentTypes::Add<AnimCusMap>("AnimCusMap");
    ComponentTypes::Add<MapButtonBase>("MapButtonBase");
    ComponentTypes::Add<MapButtonColumn>("MapButtonColumn");
    ComponentTypes::Add<MapButtonController>("MapButtonController");
    ComponentTypes::Add<MapController>("MapController");
    ComponentTypes::Add<NeedMoreCard>("NeedMoreCard");
    ComponentTypes::Add<TopbarManager>("TopbarManager");
    ComponentTypes::Add<TopbarMapController>("TopbarMapController");
    NewDay::Add(MapController::RandomMCPopup);
    NewDay::Add(MysteriousGiftController::ResetData);
    BackKey::Add(IsRewarding);
}
