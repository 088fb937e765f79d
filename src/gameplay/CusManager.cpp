#include "gameplay/CusManager.h"

#include "devices/DevicesController.h"
#include "gameplay/CusMedicineStore.h"
#include "gameplay/CusObject.h"
#include "services/ByteBrewTracking.h"

namespace
{
// Who makes a thing.
DeviceSlot Maker(int order)
{
    if (order >= 1 && order <= 11)
        return static_cast<DeviceSlot>(order);
    if (order == 12)
        return DeviceSlot::Pharmacy;
    if (order == 13 || order == 16)
        return DeviceSlot::ThirdTools;
    if (order == 14 || order == 15)
        return DeviceSlot::Sterilizer;

    // Results are numbered by the patient's illness.
    const bool result = order % 10 >= 1 && order % 10 <= 5;
    switch (result ? order / 10 : 0)
    {
    case 7:
        return DeviceSlot::RecordDesk;
    case 10:
        return DeviceSlot::TestCounter;
    case 11:
        return DeviceSlot::ECG;
    case 35:
        return DeviceSlot::EvaluationDesk;
    default:
        return DeviceSlot::None;
    }
}
}

void CusManager::OnCreate()
{
    CusObject_ = Get<CusObject>();
    CusMedicineStore_ = Get<CusMedicineStore>();
}

void CusManager::OnEnable()
{
    Instance = Ref<CusManager>(this);
    ByteBrewTracking::TrackCusInit();
}

void CusManager::SetCusScript(bool Script_1, bool Script_2)
{
    CusObject_->Enabled(Script_1);
    CusMedicineStore_->Enabled(Script_2);
}

int CusManager::Revenue(int IDOrder)
{
    const Ref<Devices> maker = DevicesController::Instance->Find(Maker(IDOrder));
    return maker ? maker->Revenue : 0;
}
