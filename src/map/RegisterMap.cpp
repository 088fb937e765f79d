/*
 * Registers the map's components under the names by which templates find them. RegisterMap is the
 * entry: it calls the functions for codes, tables and steps, then RegisterMapLife for the figures
 * and cars, and adds the remaining components itself. Last come three popups with sample contents
 * for the showcase and a condition for the back key.
 */
#include "map/RegisterMap.h"

#include "map/AnimCusMap.h"
#include "map/AnimDoctorMap.h"
#include "map/BoxReward2020.h"
#include "map/GiftBox.h"
#include "map/InfoStar.h"
#include "map/ItemPerformance.h"
#include "map/MapButtonController.h"
#include "map/MapCars.h"
#include "map/MapController.h"
#include "map/MapNavigationController.h"
#include "map/MapPeople.h"
#include "map/ProgressDecoController.h"
#include "map/SceneLoadingHandle.h"
#include "map/TopbarMapController.h"
#include "map/UIRewardBox.h"
#include "popups/BackKey.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"

namespace
{
void RegisterMapLife()
{
    ComponentTypes::Add<AnimCusMap>("AnimCusMap");
    ComponentTypes::Add<AnimDoctorMap>("AnimDoctorMap");
    ComponentTypes::Add<AnimCarMap>("AnimCarMap");
    ComponentTypes::Add<CarMoveInMap>("CarMoveInMap");
    ComponentTypes::Add<SpawnCusAnim>("SpawnCusAnim");
    ComponentTypes::Add<CusAIMap>("CusAIMap");
    ComponentTypes::Add<ItemControlPerformance>("ItemControlPerformance");
    ComponentTypes::Add<ItemSpinePerformance>("ItemSpinePerformance");
}

// A star flies, or a box with rewards is open.
bool IsRewarding()
{
    // The hub can be missing, so it is tested before its flag is read. The two boxes count for as
    // long as their Instance is set.
    const auto hub = MapButtonController::Instance;
    return (hub && hub->isClickSmile) || UIRewardBox::Instance || BoxReward2020::Instance;
}
}

void RegisterMap()
{
    RegisterMapCodes();
    RegisterMapTables();
    RegisterMapSteps();
    RegisterMapLife();
    // The string is what a template has to name, so renaming a class must leave it as it is, or
    // the templates must change along with it.
    ComponentTypes::Add<BoxReward2020>("BoxReward2020");
    ComponentTypes::Add<GiftBox>("GiftBox");
    ComponentTypes::Add<InfoStar>("InfoStar");
    ComponentTypes::Add<MapButtonBase>("MapButtonBase");
    ComponentTypes::Add<MapButtonColumn>("MapButtonColumn");
    ComponentTypes::Add<MapButtonController>("MapButtonController");
    ComponentTypes::Add<MapController>("MapController");
    ComponentTypes::Add<MapNaviItemController>("MapNaviItemController");
    ComponentTypes::Add<MapNavigationController>("MapNavigationController");
    ComponentTypes::Add<ProgressDecoController>("ProgressDecoController");
    ComponentTypes::Add<TopbarMapController>("TopbarMapController");
    ComponentTypes::Add<SceneLoadingHandle>("SceneLoadingHandle");
    // Handed over as functions instead of being called here, since registering must not open a
    // popup.
    Showcase::Add("StarBox", [] { UIController::InitRewardBoxDecor(2, {1, 2, 6}, {650, 10, 1}, true, {}); });
    Showcase::Add("KeyBox", [] { UIController::InitRewardBoxDecor(0, {1, 2}, {200, 5}, false, {}); });
    Showcase::Add("UnlockNewHos", [] { UIController::InitUnlockNewHos(2, {1, 2, 4, 6}, {750, 15, 1800, 1}, {}); });
    // Passed as a function too, so that the state can be asked when it matters and isn't fixed at
    // registration.
    BackKey::Add(IsRewarding);
}
