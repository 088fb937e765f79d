#include "startup/RegisterStartup.h"

#include "map/MapChain.h"
#include "popups/BackKey.h"
#include "popups/ScreenOpeners.h"
#include "services/AdvertPanel.h"
#include "services/ByteBrewManager.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"
#include "services/ShopPanel.h"
#include "services/SkeletonIRVExample.h"
#include "startup/ControlSplash.h"
#include "startup/DataController.h"
#include "startup/DecorEvent.h"
#include "startup/DownloadBundle.h"
#include "startup/DownloadBundleFashion.h"
#include "startup/DownloadBundleHospital.h"
#include "startup/DownloadDecor.h"
#include "startup/LoadingController.h"
#include "startup/MenuController.h"
#include "startup/SceneLoadingHandle.h"
#include "startup/UIThankUpdate.h"
#include "storage/Preferences.h"

namespace
{
bool IsWaiting()
{
    return LoadingController::isShow() || AdvertPanel::Instance;
}

bool ThankForUpdate(const MapChain::Next& next)
{
    constexpr const char *kCurrent = "CurrentVersion", *kOld = "OldVersion";
    if (!UIThankUpdate::CanAutoShow())
        return false;
    Preferences::SetString(kOld, Preferences::GetString(kCurrent));
    ScreenOpeners::InitThankUpdate(next);
    return true;
}
}

void RegisterStartup()
{
    RegisterStartupTables();
    ComponentTypes::Add<DataController>("DataController");
    ComponentTypes::Add<SceneLoadingHandle>("SceneLoadingHandle");
    ComponentTypes::Add<MenuController>("MenuController");
    ComponentTypes::Add<UIUpdateVersion>("UIUpdateVersion");
    ComponentTypes::Add<DecorEvent>("DecorEvent");
    ComponentTypes::Add<DownloadDecor>("DownloadDecor");
    ComponentTypes::Add<DownloadBundle>("DownloadBundle");
    ComponentTypes::Add<DownloadBundleHospital>("DownloadBundleHospital");
    ComponentTypes::Add<DownloadBundleFashion>("DownloadBundleFashion");
    ComponentTypes::Add<DownloadBundleFashionWeek>("DownloadBundleFashionWeek");
    ComponentTypes::Add<ControlSplash>("ControlSplash");
    ComponentTypes::Add<ByteBrewTracking>("ByteBrewTracking");
    ComponentTypes::Add<ByteBrewManager>("ByteBrewManager");
    ComponentTypes::Add<MaxController>("MaxController");
    ComponentTypes::Add<AdvertPanel>("AdvertPanel");
    ComponentTypes::Add<ShopPanel>("ShopPanel");
    ComponentTypes::Add<InternetReachabilityVerifier>("InternetReachabilityVerifier");
    ComponentTypes::Add<SkeletonIRVExample>("SkeletonIRVExample");
    ComponentTypes::Add<UIThankUpdate>("UIThankUpdate");
    BackKey::Add(IsWaiting);
    MapChain::Fill(MapStep::CanAutoPopThankUpdate, ThankForUpdate);
}
