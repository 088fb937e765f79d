#pragma once

#include "devices/DevicesMachine.h"

// Makes a syringe sterile.
class DevicesNeedlesPasteurize final : public DevicesMachine
{
public:
    std::vector<std::string> action, idleFinish; // its clips, by level from 1

    void UsingBoostSuperMachine() override;
    void LoadInfo() override;
    void AddGroup() override;
    void OnFrame() override;
    void OnDisable() override;

    void StartNeedlesPasteurize(); // the nurse put one in
    void TakeNeedlesPasteuriz();   // and took it out

private:
    void Finish();
    void StopWork();
};
FIELDS(DevicesNeedlesPasteurize, action, idleFinish)
