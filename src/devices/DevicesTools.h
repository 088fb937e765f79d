#pragma once

#include "devices/Devices.h"
#include "figure/Figure.h"

// Hands out a tool at every visit.
class DevicesTools final : public Devices
{
public:
    Ref<Figure> _animation, _aniUnlock;    // the machine, and what hides it while it is locked
    std::vector<std::string> active, idle; // its clips, by level from 1
    std::string Ani_Lock, Ani_Unlock;

    bool isPause = false;

    void LoadInfo() override;
    void LoadLevelUp() override;
    void AddGroup() override;
    void PauseDevices() override;
    void StartPauseDevices() override;
    void OnFrame() override;

    void StartTools(); // the nurse took one
};
FIELDS(DevicesTools, _animation, _aniUnlock, active, idle, Ani_Lock, Ani_Unlock)
