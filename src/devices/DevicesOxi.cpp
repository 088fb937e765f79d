/*
 * Fills empty tubes through the steps of DevicesMaker, with one full tube in stock after each
 * reset. A full tube that is brought back skips the work and goes straight into stock.
 */
#include "devices/DevicesOxi.h"

#include "foundation/AudioManager.h"
#include "gameplay/OrderKind.h"

void DevicesOxi::Reset()
{
    DevicesMaker::Reset();
    Min = 1;
    ID_ItemFinish = OrderKind::kFullTube;
    ShowStock();
}

std::vector<int> DevicesOxi::Needs() const
{
    // Full tubes are listed too, because one may be put back; ProductOf gives the same product for
    // both.
    return {OrderKind::kEmptyTube, OrderKind::kFullTube};
}

int DevicesOxi::ProductOf(int thing) const
{
    return thing == OrderKind::kEmptyTube || thing == OrderKind::kFullTube ? OrderKind::kFullTube : 0;
}

// A full one that nobody needs is only put back.
void DevicesOxi::StartDevices(int thing)
{
    if (thing == OrderKind::kEmptyTube)
        return DevicesMaker::StartDevices(thing);
    Min = 1;
    ID_ItemFinish = thing;
    ShowStock();
}

void DevicesOxi::ShowStock()
{
    full->Active(Min > 0);
    empty->Active(_isReady);
}

void DevicesOxi::PlaySounds()
{
    AudioManager::Sound_Steam_Start();
    AudioManager::Sound_Steam_Working();
}

void DevicesOxi::StopSounds()
{
    AudioManager::StopMusic(AudioType::Sound_Steam_Working);
    AudioManager::Sound_Steam_Stop();
}
