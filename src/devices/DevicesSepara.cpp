/*
 * Makes one medicine in batches of three doses, by the steps of DevicesMaker. Reset sets the limit
 * of the stock, and ShowStock turns on as many doses as Min counts.
 */
#include "devices/DevicesSepara.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"

namespace
{
constexpr int kDoses = 3;
}

void DevicesSepara::Reset()
{
    DevicesMaker::Reset();
    Max = kDoses;
}

void DevicesSepara::AddGroup()
{
    EnterOrder({&GameSetting::Group1, &GameSetting::Group3, &GameSetting::List_ID_OrderCheckUp,
                &GameSetting::List_ID_OrderMedicineStore});
}

void DevicesSepara::ShowStock()
{
    // The doses vanish from the front: with Min 2, place 0 is off and places 1 and 2 are on.
    for (int place = 0; place < kDoses; ++place)
        _item.at(static_cast<std::size_t>(place))->Active(place >= kDoses - Min);
}

void DevicesSepara::PlaySounds()
{
    AudioManager::PlayMusicNormal(AudioType::Machine_TestTube_Start);
    AudioManager::PlayMusicNormal(AudioType::Machine_TestTube_Working);
}

void DevicesSepara::StopSounds()
{
    AudioManager::StopMusic(AudioType::Machine_TestTube_Working);
}

void DevicesSepara::Finished()
{
    AudioManager::PlaySoundPills();
}
