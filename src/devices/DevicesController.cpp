/*
 * Looks up devices and beds by index and passes level-wide events on to them: restart, booster and
 * the questions about free places. While enabled it is reachable through Instance. The lookups
 * return an empty reference for an index out of range, and entries may be empty too, so callers
 * and the loops here have to test what they get.
 */
#include "devices/DevicesController.h"

#include "devices/DevicesBed.h"
#include "devices/DevicesCovered.h"
#include "devices/DevicesDrugstores.h"
#include "devices/DevicesSOS.h"
#include "devices/SterilizationArea.h"
#include "foundation/GameSetting.h"
#include "gameplay/LevelPreparation.h"

void DevicesController::OnEnable()
{
    Instance = Ref<DevicesController>(this);
}

void DevicesController::OnDisable()
{
    // Another controller may have registered itself meanwhile; its entry must survive.
    if (Instance == Ref<DevicesController>(this))
        Instance = {};
}

Ref<Devices> DevicesController::Find(DeviceSlot slot) const
{
    const auto index = static_cast<std::size_t>(slot);
    return index < Devices_All.size() ? Devices_All[index] : Ref<Devices>();
}

Ref<DevicesBed> DevicesController::Bed(int number) const
{
    // A negative number turns into a huge index here, so the one comparison rejects it too.
    const auto index = static_cast<std::size_t>(number);
    return index < Devices_Bed.size() ? Devices_Bed[index] : Ref<DevicesBed>();
}

void DevicesController::RestartDevices()
{
    if (const auto drugstores = DevicesDrugstores::Instance)
        drugstores->LoadInfo();
    if (const auto area = SterilizationArea::Instance)
        area->LoadInfo();
    if (const auto emergencies = DevicesSOS::Instance)
        emergencies->LoadInfo();
    for (const auto& device : Devices_All)
        if (device)
            device->LoadInfo();
    LevelPreparation::LoadGroup();
}

// Everybody who needs anything is served by the booster, so nothing of it may stay behind in the machines.
void DevicesController::LoadUseBootRobotServiceStart()
{
    for (const auto& device : Devices_All)
        if (const auto machine = device.As<DevicesCovered>())
            machine->ServeFinishOrderBoost();
}

bool DevicesController::CheckBedSOS() const
{
    const auto emergencies = DevicesSOS::Instance;
    if (!emergencies)
        return false;
    // With two places one empty is enough; a MaxSoS other than 1 or 2 gives false.
    if (emergencies->MaxSoS == 2)
        return !emergencies->SoS1 || !emergencies->SoS2;
    return emergencies->MaxSoS == 1 && !emergencies->SoS1;
}

bool DevicesController::HaveBed() const
{
    return std::any_of(Devices_Bed.begin(), Devices_Bed.end(),
                       [](const Ref<DevicesBed>& bed) { return bed && bed->isUnlock && !bed->isBedNotClean; });
}
