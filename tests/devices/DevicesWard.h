#pragma once

#include "devices/DevicesController.h"
#include "foundation/GameSetting.h"
#include "gameplay/RunningWard.h"

// A test on the floor of hospital 1 while a level is played, without patients.
class DevicesWard : public RunningWard
{
protected:
    void Open(int level)
    {
        OpenWard(level);
        GameSetting::isPlayGame = true;
    }

    // Shows what is new in this level, which takes its time.
    void LevelUp()
    {
        for (const auto& device : DevicesController::Instance->Devices_All)
            if (device)
                device->LoadLevelUp();
        Play(4);
    }

    template <class T>
    static Ref<T> Find(DeviceSlot slot)
    {
        return DevicesController::Instance->Find<T>(slot);
    }
};
