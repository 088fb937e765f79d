#pragma once

#include "devices/Devices.h"
#include "devices/HeartTime.h"
#include "figure/Figure.h"

// Makes a syringe sterile.
class DevicesNeedlesPasteurize final : public Devices
{
public:
    Ref<Figure> _animation, _aniUnlock;                // the machine, and what hides it while it is locked
    std::vector<std::string> action, idle, idleFinish; // its clips, by level from 1
    std::string Ani_Lock, Ani_Unlock;

    bool isPause = false;

    void UsingBoostSuperMachine() override;
    void LoadInfo() override;
    void LoadLevelUp() override;
    void AddGroup() override;
    void PauseDevices() override;
    void StartPauseDevices() override;
    void OnFrame() override;

    void StartNeedlesPasteurize(); // the nurse put one in
    void TakeNeedlesPasteuriz();   // and took it out
};
FIELDS(DevicesNeedlesPasteurize, _animation, _aniUnlock, action, idle, idleFinish, Ani_Lock, Ani_Unlock)
