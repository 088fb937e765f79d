/*
 * Declares a maker that holds three doses and is loaded again only when they are gone.
 */
#pragma once

#include "devices/DevicesMaker.h"

// Makes three doses of one medicine.
class DevicesSepara final : public DevicesMaker
{
public:
    std::vector<Ref<GameObject>> _item; // the doses

    void AddGroup() override;
    // Refuses while _isReady is set or a dose is left, so even Min 1 is too much.
    bool TakesNow() const override { return !_isReady && Min == 0; }

protected:
    DeviceSlot Slot() const override { return DeviceSlot::Separator; }
    void Reset() override;
    void ShowStock() override;
    void PlaySounds() override;
    void StopSounds() override;
    void Finished() override;
};
FIELDS(DevicesSepara, _item)
