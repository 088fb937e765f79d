/*
 * Enters the component types of the devices, and of a few things that belong with them, into
 * ComponentTypes. Each is given as a type and as a string with the same spelling.
 */
#include "devices/RegisterDevices.h"

#include "devices/CusPoint.h"
#include "devices/DevicesAnOrder.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesCDFI.h"
#include "devices/DevicesController.h"
#include "devices/DevicesCounterCheckup.h"
#include "devices/DevicesCounterTest.h"
#include "devices/DevicesDrugstores.h"
#include "devices/DevicesECG.h"
#include "devices/DevicesEvaluateTest.h"
#include "devices/DevicesHarmonic.h"
#include "devices/DevicesMedicalRecord.h"
#include "devices/DevicesMedicalRobot.h"
#include "devices/DevicesMedicineStore.h"
#include "devices/DevicesNeedlesPasteurize.h"
#include "devices/DevicesOxi.h"
#include "devices/DevicesSOS.h"
#include "devices/DevicesSepara.h"
#include "devices/DevicesSterilizer.h"
#include "devices/DevicesTools.h"
#include "devices/DevicesTrashCan.h"
#include "devices/DevicesWater.h"
#include "devices/DevicesWaterVending.h"
#include "devices/DevicesnNone.h"
#include "devices/HeartTime.h"
#include "devices/StairAnimation.h"
#include "devices/SterilizationArea.h"
#include "devices/ThingsBubble.h"
#include "devices/TypeMedicine.h"
#include "gameplay/CusObject.h"
#include "gameplay/CusOrder.h"
#include "staff/DoctorMovement.h"

void RegisterDevices()
{
    // Nothing here compares the string with the type. When a class is renamed, the compiler finds
    // the old type but not the old string, so both have to be changed together.
    ComponentTypes::Add<CusPoint>("CusPoint");
    ComponentTypes::Add<DevicesAnOrder>("DevicesAnOrder");
    ComponentTypes::Add<DevicesBed>("DevicesBed");
    ComponentTypes::Add<DevicesCDFI>("DevicesCDFI");
    ComponentTypes::Add<DevicesController>("DevicesController");
    ComponentTypes::Add<DevicesCounterCheckup>("DevicesCounterCheckup");
    ComponentTypes::Add<DevicesCounterTest>("DevicesCounterTest");
    ComponentTypes::Add<DevicesDrugstores>("DevicesDrugstores");
    ComponentTypes::Add<DevicesECG>("DevicesECG");
    ComponentTypes::Add<DevicesEvaluateTest>("DevicesEvaluateTest");
    ComponentTypes::Add<DevicesHarmonic>("DevicesHarmonic");
    ComponentTypes::Add<DevicesMedicalRecord>("DevicesMedicalRecord");
    ComponentTypes::Add<DevicesMedicalRobot>("DevicesMedicalRobot");
    ComponentTypes::Add<DevicesMedicineStore>("DevicesMedicineStore");
    ComponentTypes::Add<DevicesNeedlesPasteurize>("DevicesNeedlesPasteurize");
    ComponentTypes::Add<DevicesOxi>("DevicesOxi");
    ComponentTypes::Add<DevicesSOS>("DevicesSOS");
    ComponentTypes::Add<DevicesSepara>("DevicesSepara");
    // One entry serves both sterilizers, since they are objects of the same class and differ by
    // IDMachines.
    ComponentTypes::Add<DevicesSterilizer>("DevicesSterilizer");
    ComponentTypes::Add<DevicesTools>("DevicesTools");
    ComponentTypes::Add<DevicesTrashCan>("DevicesTrashCan");
    ComponentTypes::Add<DevicesWater>("DevicesWater");
    // DevicesVisited has no entry near here: its Arrived is pure virtual, so only classes derived
    // from it can be made.
    ComponentTypes::Add<DevicesWaterVending>("DevicesWaterVending");
    // It adds no members to Devices, but it is a type of its own and so has its own entry.
    ComponentTypes::Add<DevicesnNone>("DevicesnNone");
    // Not a device but the bar that classes such as DevicesWater fill and hide. It is a component
    // too, so it is entered like them.
    ComponentTypes::Add<HeartTime>("HeartTime");
    ComponentTypes::Add<StairAnimation>("StairAnimation");
    // Also no device: it holds the two sterilizers and places them.
    ComponentTypes::Add<SterilizationArea>("SterilizationArea");
    ComponentTypes::Add<ThingsBubble>("ThingsBubble");
    ComponentTypes::Add<TypeMedicine>("TypeMedicine");
}
