#include "devices/DevicesAnOrder.h"

#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusObject.h"

// What goes into it is paid, too.
int DevicesAnOrder::Coins() const
{
    constexpr std::size_t kRow = 2;
    const auto coins = static_cast<float>(GameSetting::RevenueCoin.at(kRow));
    return TableRevenue() + static_cast<int>(GameData::GetRevenue(GameSetting::RevenueID.at(kRow), coins));
}

void DevicesAnOrder::OnFrame()
{
    if (Works() && _isWork && WorkOn())
        Reset_Devices();
}

void DevicesAnOrder::StartDevicesOrder()
{
    AudioManager::Sound_INHIHos6_2();
    _isNurseTake = true;
    objOrder->Active(true);
}

void DevicesAnOrder::StartDevices()
{
    AudioManager::Sound_INHIHos6_1();
    _isNurseTake = false;
    _isWork = sounds = true;
    objOrder->Active(false);
    ShowWork();
}

void DevicesAnOrder::StopSounds()
{
    AudioManager::StopMusic(AudioType::Sound_INHIHos6_1);
}

void DevicesAnOrder::Leave()
{
    DevicesVisited::Leave();
    _isNurseTake = false;
    objOrder->Active(false);
}

void DevicesAnOrder::Reset_Devices()
{
    AudioManager::PlaySoundCDFIEnd();
    Playeff();
    _cus->DevicesCDFIFinish(Revenue);
}

void DevicesAnOrder::ServeFinishOrderBoost()
{
    if (_cus)
        Reset_Devices();
}
