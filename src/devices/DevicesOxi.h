#pragma once

#include "devices/DevicesMaker.h"

// Fills oxygen tubes. It has a full one from the beginning.
class DevicesOxi final : public DevicesMaker
{
public:
    Ref<GameObject> full, empty; // with a tube in it: filled, and being filled

    std::vector<int> Needs() const override;
    int ProductOf(int thing) const override;
    bool TakesNow() const override { return !_isReady && Min == 0; }
    void StartDevices(int thing) override;

protected:
    DeviceSlot Slot() const override { return DeviceSlot::Oxygen; }
    void Reset() override;
    void ShowStock() override;
    void PlaySounds() override;
    void StopSounds() override;
};
FIELDS(DevicesOxi, full, empty)
