#include "startup/RegisterStartup.h"

#include "startup/ControlSplash.h"
#include "startup/DataController.h"
#include "startup/MenuController.h"
#include "startup/SceneLoadingHandle.h"
#include "startup/services/AdvertPanel.h"
#include "startup/services/ByteBrewManager.h"
#include "startup/services/ByteBrewTracking.h"
#include "startup/services/MaxController.h"
#include "startup/services/SkeletonIRVExample.h"

void RegisterStartup()
{
    ComponentTypes::Add<DataController>("DataController");
    ComponentTypes::Add<SceneLoadingHandle>("SceneLoadingHandle");
    ComponentTypes::Add<MenuController>("MenuController");
    ComponentTypes::Add<UIUpdateVersion>("UIUpdateVersion");
    ComponentTypes::Add<ControlSplash>("ControlSplash");
    ComponentTypes::Add<ByteBrewTracking>("ByteBrewTracking");
    ComponentTypes::Add<ByteBrewManager>("ByteBrewManager");
    ComponentTypes::Add<MaxController>("MaxController");
    ComponentTypes::Add<AdvertPanel>("AdvertPanel");
    ComponentTypes::Add<InternetReachabilityVerifier>("InternetReachabilityVerifier");
    ComponentTypes::Add<SkeletonIRVExample>("SkeletonIRVExample");
}
