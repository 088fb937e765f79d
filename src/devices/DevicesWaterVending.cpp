/*
 * Keeps bottles that patients take and the nurse refills. ServerCus takes one from the stock;
 * NurseDevicesWaterVending clears _isFinish, after which OnFrame carries the work on until WorkOn
 * is true, and Reset fills the stock again.
 */
#include "devices/DevicesWaterVending.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"

bool DevicesWaterVending::IsOn()
{
    return GameSetting::StateWaterAuto == 1;
}

void DevicesWaterVending::Reset()
{
    constexpr int kBottlesEach = 2; // for one of its upgrade's places
    Silence();
    // No more than there are bottles to show: 3 places and 5 bottles give 5, not 6.
    Max = Min = std::min(kBottlesEach * Slots(), static_cast<int>(_ListItem.size()));
    _time = 0;
    _isFinish = true;
    _isReady = IsOn();
    _heartTime->Hide();
    closed->Active(!IsOn());
    ShowState("idle");
    ShowBottles();
}

void DevicesWaterVending::ShowBottles()
{
    for (std::size_t place = 0; place < _ListItem.size(); ++place)
        _ListItem[place]->Active(static_cast<int>(place) < Min);
}

void DevicesWaterVending::ServerCus()
{
    AudioManager::PlaySoundWaterStart();
    --Min;
    // The last bottle taken makes it unready until the next Reset.
    _isReady = Min > 0;
    PlayClip("tapped");
    ShowBottles();
}

void DevicesWaterVending::NurseDevicesWaterVending()
{
    AudioManager::PlaySoundWaterWorking();
    sounds = true;
    _isFinish = false;
    ShowWork();
}

void DevicesWaterVending::StopSounds()
{
    AudioManager::StopSoundWaterWorking();
}

void DevicesWaterVending::OnFrame()
{
    if (!Works() || _isFinish || !WorkOn())
        return;
    AudioManager::PlaySoundWaterEnd();
    Reset();
}
