#pragma once

#include "devices/DevicesMachine.h"

// Hands out a tool at every visit.
class DevicesTools final : public DevicesMachine
{
public:
    std::vector<std::string> active; // its clips, by level from 1

    void LoadInfo() override;
    void AddGroup() override;
    void OnFrame() override;

    void StartTools(); // the nurse took one

private:
    void Refill();
};
FIELDS(DevicesTools, active)
