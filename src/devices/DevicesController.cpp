#include "devices/DevicesController.h"

#include "devices/DevicesAnOrder.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesCDFI.h"
#include "devices/DevicesDrugstores.h"
#include "devices/DevicesMedicalRecord.h"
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

// Whatever the booster has served already is taken from the machines that work on it.
void DevicesController::LoadUseBootRobotServiceStart()
{
    if (const auto desk = Find<DevicesMedicalRecord>(DeviceSlot::RecordDesk);
        desk && desk->_isReady && !desk->_isFinish)
        desk->LoadBoostRobotService();
    const bool sixth = GameSetting::IDHospital() == 6;
    if (const auto scanner = Find<DevicesCDFI>(DeviceSlot::Scanner); scanner && !sixth && scanner->_isWork)
        scanner->Reset_DevicesCDFI();
    if (const auto inhaler = Find<DevicesAnOrder>(DeviceSlot::SingleOrder);
        inhaler && sixth && (inhaler->_isWork || inhaler->_isNurseTake))
        inhaler->Reset_Devices();
    std::vector<DeviceSlot> reloaded{DeviceSlot::TestCounter, DeviceSlot::RecordDesk, DeviceSlot::ECG};
    if (sixth)
        reloaded.insert(reloaded.begin(), DeviceSlot::EvaluationDesk);
    for (const auto slot : reloaded)
        if (const auto device = Find(slot))
            device->LoadInfo();
}

bool DevicesController::CheckBedSOS() const
{
    const auto emergencies = DevicesSOS::Instance;
    if (!emergencies)
        return false;
    if (emergencies->MaxSoS == 2)
        return !emergencies->SoS1 || !emergencies->SoS2;
    return emergencies->MaxSoS == 1 && !emergencies->SoS1;
}

bool DevicesController::HaveBed() const
{
    return std::any_of(Devices_Bed.begin(), Devices_Bed.end(),
                       [](const Ref<DevicesBed>& bed) { return bed && bed->isUnlock && !bed->isBedNotClean; });
}
