#pragma once

#include "devices/DevicesMaker.h"

// Sterilizes three kinds of tools; two of them stand side by side.
class DevicesSterilizer final : public DevicesMaker
{
public:
    int IDMachines = 1; // which of the two

    void AddGroup() override;
    std::vector<int> Needs() const override;

protected:
    DeviceSlot Slot() const override { return DeviceSlot::Sterilizer; }
    std::string ShownLevelKey() const override;
    int Coins() const override;
    void PlaySounds() override;
    void StopSounds() override;
    void Finished() override;
    std::string StateWith(const std::string& state, int product) const override;
};
