/*
 * Makes this folder known to the rest of the program in a single call: its tables, its wardrobe,
 * one step of the map's chain and its components. Each component is added under a string that
 * repeats its class name, and a template can only find it by that string. A new component
 * therefore needs both its header and a line here, and a renamed class must keep its old string as
 * long as templates use it.
 */
#include "hospital/RegisterHospital.h"

#include "hospital/CameraController.h"
#include "hospital/DecorateController.h"
#include "hospital/DetailController.h"
#include "hospital/DoctorFigures.h"
#include "hospital/NewItem.h"
#include "hospital/NurseFashions.h"
#include "hospital/PreRecommendItem.h"
#include "hospital/SelectOptionController.h"
#include "hospital/SmileClick.h"
#include "hospital/UIIllnessDifficulty.h"
#include "hospital/UiUpgradeGrBtn.h"
#include "hospital/UpgradeAutoDeviceItem.h"
#include "hospital/UpgradeButtonAds.h"
#include "hospital/UpgradeCard.h"
#include "hospital/UpgradeController.h"
#include "hospital/UpgradeDeviceItem.h"
#include "hospital/UpgradeDoctorItem.h"
#include "hospital/UpgradeLook.h"
#include "hospital/UpgradeNurseItem.h"
#include "hospital/UpgradePatienceItem.h"
#include "hospital/UpgradeRevenueItem.h"
#include "map/MapChain.h"

void RegisterHospital()
{
    // RegisterWardrobe calls RegisterWardrobeCodes itself, so these two calls cover the header's
    // other functions.
    RegisterHospitalTables();
    RegisterWardrobe();
    // The only entry that is a function and not a type: the map's chain gets DecorateController's
    // check for a new item as one of its steps.
    MapChain::Fill(MapStep::CanAutoCheckShowNewItem, DecorateController::CheckShowNewItem, MapTurn::Aside);
    ComponentTypes::Add<CameraController>("CameraController");
    ComponentTypes::Add<DecorateController>("DecorateController");
    ComponentTypes::Add<DetailController>("DetailController");
    ComponentTypes::Add<DoctorFigures>("DoctorFigures");
    // It has no header of its own among the includes; its declaration comes with one of the
    // others.
    ComponentTypes::Add<ItemDecorate>("ItemDecorate");
    ComponentTypes::Add<NewItem>("NewItem");
    ComponentTypes::Add<NurseFashions>("NurseFashions");
    ComponentTypes::Add<PreRecommendItem>("PreRecommendItem");
    ComponentTypes::Add<SelectOptionController>("SelectOptionController");
    ComponentTypes::Add<SmileClick>("SmileClick");
    ComponentTypes::Add<UIIllnessDifficulty>("UIIllnessDifficulty");
    ComponentTypes::Add<UiUpgradeGrBtn>("UiUpgradeGrBtn");
    ComponentTypes::Add<UpgradeAutoDeviceItem>("UpgradeAutoDeviceItem");
    ComponentTypes::Add<UpgradeButtonAds>("UpgradeButtonAds");
    ComponentTypes::Add<UpgradeCard>("UpgradeCard");
    ComponentTypes::Add<UpgradeController>("UpgradeController");
    ComponentTypes::Add<UpgradeDeviceItem>("UpgradeDeviceItem");
    ComponentTypes::Add<UpgradeDoctorItem>("UpgradeDoctorItem");
    ComponentTypes::Add<UpgradeLook>("UpgradeLook");
    ComponentTypes::Add<UpgradeNurseItem>("UpgradeNurseItem");
    ComponentTypes::Add<UpgradePatienceItem>("UpgradePatienceItem");
    ComponentTypes::Add<UpgradeRevenueItem>("UpgradeRevenueItem");
}
