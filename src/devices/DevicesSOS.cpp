/*
 * Runs the arrival of emergencies by ambulance. StartDevicesBed takes the first free bed and
 * starts Bring, a routine that waits, opens the gates, drives the car in, hands over a patient and
 * sends the car away. Bring takes him from the front of Lst_ALLTypeSoS, so he must be in that list
 * before the car has arrived. FinishSoS frees the bed again. The gates close by a countdown in
 * OnFrame, apart from the routine.
 */
#include "devices/DevicesSOS.h"

#include "core/Clocks.h"
#include "data/GameData.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusObject.h"
#include "gameplay/LevelTime.h"

namespace
{
constexpr int kLevelOfFirst = 42, kLevelOfSecond = 73; // of the player
constexpr std::size_t kRevenue = 4;                    // row of the upgrades
constexpr float kGateOpen = 10, kUnloading = 1.2f;     // seconds
}

void DevicesSOS::OnEnable()
{
    Instance = Ref<DevicesSOS>(this);
}

void DevicesSOS::OnDisable()
{
    StopSounds();
    // Cleared only while it still points here, so that another one that has taken its place stays
    // registered.
    if (Instance == Ref<DevicesSOS>(this))
        Instance = {};
}

void DevicesSOS::OnFirstFrame()
{
    LoadInfo();
}

Ref<DevicesBed> DevicesSOS::Bed(int number) const
{
    return DevicesController::Instance->Bed(number);
}

void DevicesSOS::LoadInfo()
{
    StopAll();
    StopSounds();
    const auto coins = static_cast<float>(GameSetting::RevenueCoin.at(kRevenue));
    GameSetting::CoinCusFinishSos = static_cast<int>(GameData::GetRevenue(GameSetting::RevenueID.at(kRevenue), coins));
    const int level = GameData::OnGetLevel();
    // Each comparison adds 0 or 1: level 41 gives no beds, level 42 one and level 73 two.
    MaxSoS = (level >= kLevelOfFirst) + (level >= kLevelOfSecond);
    SoS1 = SoS2 = false;
    Lst_ALLTypeSoS.clear();
    for (int place = 0; place < 2; ++place)
    {
        const auto index = static_cast<std::size_t>(place);
        _CarSos.at(index)->Object()->Active(false);
        _Bienbao.at(index)->Active(place >= MaxSoS);
        Bed(kFirstBed + place)->Object()->Active(false);
    }
    _animation->Play("idle");
    // Gates that are still open from before are shut, which also ends their countdown.
    if (_timeClose > 0)
        CloseGate();
}

void DevicesSOS::OnFrame()
{
    const bool runs = GameSetting::LevelRuns();
    // Cars stand still while the level doesn't run, and the return below holds the countdown of
    // the gates as well.
    for (const auto& car : _CarSos)
        car->speed = runs ? 1 : 0;
    if (!runs || _timeClose <= 0)
        return;
    _timeClose -= Clocks::FrameTime();
    if (_timeClose <= 0)
        CloseGate();
}

// Those that go on by themselves.
void DevicesSOS::StopSounds()
{
    for (const AudioType sound : {AudioType::Siren_red_lamp, AudioType::Car_engine, AudioType::Patiend_riding})
        AudioManager::StopMusic(sound);
}

void DevicesSOS::OpenGate()
{
    // A second car that comes while the gates are open plays no sound or clip again; it only sets
    // the countdown back to 10 seconds.
    if (_timeClose <= 0)
    {
        AudioManager::Door_gate_open();
        _Slidingdoor->Play("gate-opens");
    }
    _timeClose = kGateOpen;
}

void DevicesSOS::CloseGate()
{
    AudioManager::Door_gate_close();
    _Slidingdoor->Play("gate-closes");
    _timeClose = 0;
}

void DevicesSOS::StartDevicesBed()
{
    for (int bed = kFirstBed; bed < kFirstBed + MaxSoS; ++bed)
        if (!Taken(bed))
        {
            // Marked before the car is even called, so that another call in the meantime goes to
            // the other bed. When no bed in use is free, the call does nothing.
            Taken(bed) = true;
            StartRoutine(Bring(bed));
            return;
        }
}

Routine DevicesSOS::Bring(int bed)
{
    AudioManager::Siren_red_lamp();
    _animation->Play("action");
    const Until near = LevelTime(GameConfigManager::Instance->tableGameConfig.DelaySOS);
    co_await near;
    AudioManager::StopMusic(AudioType::Siren_red_lamp);
    AudioManager::Car_engine();
    OpenGate();
    const auto car = _CarSos.at(static_cast<std::size_t>(bed - kFirstBed));
    car->Object()->Active(true);
    car->Play("ambulance-comes");
    const Until here = LevelTime(car->Length("ambulance-comes"));
    co_await here;

    _animation->Play("idle");
    AudioManager::StopMusic(AudioType::Car_engine);
    AudioManager::Car_open_door();
    AudioManager::Patiend_riding();
    const Ref<CusObject> patient = Lst_ALLTypeSoS.front();
    // Removed at once, so that the next car finds the next patient in front.
    Lst_ALLTypeSoS.erase(Lst_ALLTypeSoS.begin());
    Bed(bed)->LoadInfo();
    Bed(bed)->Come();
    patient->BringIn(Bed(bed), car->Object()->Position());
    const Until unloaded = LevelTime(kUnloading);
    co_await unloaded;
    AudioManager::StopMusic(AudioType::Patiend_riding);
    AudioManager::Car_close_door();
    AudioManager::Car_leaving();
    car->Play("ambulance-leaves");
    const Until gone = LevelTime(car->Length("ambulance-leaves"));
    co_await gone;
    car->Object()->Active(false);
}

void DevicesSOS::FinishSoS(int bed)
{
    Taken(bed) = false;
    Bed(bed)->Go();
}
