/*
 * Hands out one tool at a time. StartTools lowers Min, and OnFrame has Refill raise it again on
 * the next frame in which the machine works, as Max is 1.
 */
#include "devices/DevicesTools.h"

#include "data/DataKey.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/UpgradeData.h"

// Its revenue is what its upgrade raises.
void DevicesTools::LoadInfo()
{
    LoadLevel(DataKey::DataUpgradeKey::RankRevenueItem, GameConfigManager::Instance->upgradeData.Revenue);
    if (IsLocked())
    {
        ShowLocked();
        return;
    }
    Revenue = TableRevenue();
    Max = Min = 1;
    _time = 0;
    ShowState();
}

void DevicesTools::AddGroup()
{
    EnterOrder({&GameSetting::Group2, &GameSetting::List_ID_OrderCheckUp, &GameSetting::List_ID_OrderMedicineStore});
}

void DevicesTools::OnFrame()
{
    if (Works() && Min < Max)
        Refill();
}

void DevicesTools::Refill()
{
    // Ends the working sound that StartTools began.
    AudioManager::StopSoundInjectionMachineWorking();
    ++Min;
}

void DevicesTools::StartTools()
{
    AudioManager::PlaySoundInjectionMachineStart();
    AudioManager::PlaySoundInjectionMachineWorking();
    --Min;
    // The callback keeps its own copies of the machine and the next clip, so it needs nothing from
    // this object when the clip ends.
    const auto machine = _animation;
    machine->Play(OfLevel(active), {.loop = false, .done = [machine, next = OfLevel(idle)] { machine->Play(next); }});
}
