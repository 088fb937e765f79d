/*
 * Enters what the startup code offers into the registries of the program: table types, component
 * types, a listener for the balance, a test for the back key and a step in the map's chain.
 * Registering runs none of the helpers above it; they are called later through those registries.
 */
#include "startup/RegisterStartup.h"

#include "data/Balance.h"
#include "foundation/SkeletonIRVExample.h"
#include "map/MapChain.h"
#include "popups/BackKey.h"
#include "popups/LoadingController.h"
#include "popups/ScreenOpeners.h"
#include "services/AdvertPanel.h"
#include "services/ByteBrewManager.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"
#include "services/ShopPanel.h"
#include "startup/ControlSplash.h"
#include "startup/DataController.h"
#include "startup/MenuController.h"
#include "startup/PrivacyPolicyController.h"
#include "startup/UIThankUpdate.h"
#include "storage/Preferences.h"

namespace
{
bool IsWaiting()
{
    return LoadingController::isShow() || AdvertPanel::Instance;
}

// True means that the popup was asked for and has been given next, so the chain goes on from
// there. False means that there is nothing to show and next was left unused.
bool ThankForUpdate(const MapChain::Next& next)
{
    constexpr const char *kCurrent = "CurrentVersion", *kOld = "OldVersion";
    if (!UIThankUpdate::CanAutoShow())
        return false;
    // The version last thanked for is copied now because claiming the present overwrites it with
    // the running one.
    Preferences::SetString(kOld, Preferences::GetString(kCurrent));
    ScreenOpeners::InitThankUpdate(next);
    return true;
}
}

void RegisterStartup()
{
    RegisterStartupTables();
    // The string is what the type is registered under, not the C++ name, so a class can be renamed
    // as long as its string stays.
    ComponentTypes::Add<DataController>("DataController");
    ComponentTypes::Add<MenuController>("MenuController");
    ComponentTypes::Add<UIUpdateVersion>("UIUpdateVersion");
    ComponentTypes::Add<ControlSplash>("ControlSplash");
    ComponentTypes::Add<ByteBrewTracking>("ByteBrewTracking");
    ComponentTypes::Add<ByteBrewManager>("ByteBrewManager");
    ComponentTypes::Add<MaxController>("MaxController");
    ComponentTypes::Add<AdvertPanel>("AdvertPanel");
    ComponentTypes::Add<ShopPanel>("ShopPanel");
    ComponentTypes::Add<InternetReachabilityVerifier>("InternetReachabilityVerifier");
    ComponentTypes::Add<SkeletonIRVExample>("SkeletonIRVExample");
    ComponentTypes::Add<UIThankUpdate>("UIThankUpdate");
    ComponentTypes::Add<PrivacyPolicyController>("PrivacyPolicyController");
    Balance::Add(EconomyReports::TrackBalance);
    BackKey::Add(IsWaiting);
    MapChain::Fill(MapStep::CanAutoPopThankUpdate, ThankForUpdate);
}
