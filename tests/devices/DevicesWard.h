#pragma once

#include "data/DataManager.h"
#include "devices/DevicesController.h"
#include "foundation/GameSetting.h"
#include "popups/RunningGame.h"

// A test on the floor of hospital 1 while a level is played, without patients.
class DevicesWard : public RunningGame
{
protected:
    void Open(int level)
    {
        DataManager::GetDataWorldmap(1).Level(level);
        TestGame::game.open("SceneGameplay");
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(DevicesController::Instance); }));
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
