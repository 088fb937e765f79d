/*
 * Sends emergencies and lets the pharmacy start on its customers. Load resets the clock for a
 * level; Step then has to run once a frame, since each call adds one frame's time. Emergencies are
 * timed here and created through CusController, while the store is given a delay and a start flag.
 * Both take their regular gap from Sos_time_init.
 */
#include "gameplay/OtherArrivals.h"

#include "core/Clocks.h"
#include "data/GameData.h"
#include "devices/DevicesController.h"
#include "devices/DevicesMedicineStore.h"
#include "devices/DevicesSOS.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelKind.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"

namespace
{
constexpr int kFirstEmergency = 42, kFirstCustomer = 119; // levels that begin with them

float Gap()
{
    return GameSetting::Sos_time_init.empty() ? 0 : GameSetting::Sos_time_init.front();
}

bool FirstWaveIsHere()
{
    // Without waves this stays false, and then nobody comes except on the levels that begin with
    // such arrivals.
    const CusController& patients = *CusController::Instance;
    return !patients.ListCusWays.empty() && static_cast<float>(patients.cusInit) >= patients.ListCusWays.front();
}
}

void OtherArrivals::Load()
{
    _timeCusSOS = 0;
    _timeInitSos = GameSetting::TimeStartSOS;
    isInitSos = false;
}

void OtherArrivals::Step()
{
    if (DevicesSOS::Instance && !GameSetting::ListCusSos.empty() && GameSetting::ListCusSos.front() > 0)
        InitCusSos();
    if (DevicesMedicineStore::Instance && Gap() > 0)
        InitCusStore();
}

void OtherArrivals::InitCusSos()
{
    CusController& patients = *CusController::Instance;
    const bool allCame = GameSetting::Mode == LevelMode::Patients && patients.MaxCusInit >= GameSetting::Cus;
    // Leaving before the time is added stops the clock, so time spent without a bed does not count
    // as waiting.
    if (allCame || CusController::watchAdsNMC || !DevicesController::Instance->CheckBedSOS())
        return;
    _timeCusSOS += Clocks::FrameTime();
    if (_timeCusSOS < _timeInitSos || (GameData::OnGetLevel() != kFirstEmergency && !FirstWaveIsHere()))
        return;
    patients.InsCus(true);
    _timeCusSOS = 0;
    // With MaxSoS 2, a TimeStartSOS of 10, a DelaySOS2 of 5 and a gap of 30, the waits are 10, 5,
    // and then 30 seconds each.
    const bool secondFollows = DevicesSOS::Instance->MaxSoS == 2 && !isInitSos;
    _timeInitSos = secondFollows ? GameConfigManager::Instance->tableGameConfig.DelaySOS2 : Gap();
    isInitSos = true;
}

void OtherArrivals::InitCusStore() const
{
    const bool atOnce = GameData::OnGetLevel() == kFirstCustomer;
    if (!atOnce && !FirstWaveIsHere())
        return;
    DevicesMedicineStore& store = *DevicesMedicineStore::Instance;
    // Written anew at each step, so the delay changes to the gap once _isCheckInsFisrtCus is set.
    store._timeCreateCus = store._isCheckInsFisrtCus ? Gap() : atOnce ? 0 : GameSetting::TimeStartSOS;
    store._isCheckStart = true;
}
