/*
 * Ties gameplay component classes to the text keys under which templates name them. The level
 * codes are registered first, then each class is added to the one table in ComponentTypes, with
 * its own class name as the key.
 */
#include "gameplay/RegisterGameplay.h"

#include "devices/DevicesController.h"
#include "devices/StairAnimation.h"
#include "gameplay/ClearBedController.h"
#include "gameplay/CusController.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusMedicineStore.h"
#include "gameplay/CusObject.h"
#include "gameplay/CusOrder.h"
#include "gameplay/CusVisit.h"
#include "gameplay/GameController.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/ModelBooster.h"
#include "gameplay/NotBedController.h"
#include "gameplay/UIGameplay.h"
#include "hospital/NurseFashions.h"
#include "staff/DoctorController.h"
#include "staff/NurseController.h"

void RegisterGameplay()
{
    RegisterLevelCodes();
    // The key is written out and not derived from the type, so renaming a class in C++ leaves its
    // key as it is, and templates that hold the key needn't change with it.
    ComponentTypes::Add<ClearBedController>("ClearBedController");
    ComponentTypes::Add<CusController>("CusController");
    ComponentTypes::Add<CusManager>("CusManager");
    ComponentTypes::Add<CusMedicineStore>("CusMedicineStore");
    ComponentTypes::Add<CusObject>("CusObject");
    ComponentTypes::Add<CusOrder>("CusOrder");
    ComponentTypes::Add<CusVisit>("CusVisit");
    ComponentTypes::Add<GameController>("GameController");
    ComponentTypes::Add<ManagerHospital>("ManagerHospital");
    ComponentTypes::Add<ModelBooster>("ModelBooster");
    ComponentTypes::Add<NotBedController>("NotBedController");
    ComponentTypes::Add<UIGameplay>("UIGameplay");
    ComponentTypes::Add<HudRun>("HudRun");
}
