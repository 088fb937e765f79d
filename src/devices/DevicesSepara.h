#pragma once

#include "devices/DevicesMaker.h"

// Makes three doses of one medicine.
class DevicesSepara final : public DevicesMaker
{
public:
    std::vector<Ref<GameObject>> _item; // the doses

    void AddGroup() override;
    std::vector<int> Needs() const override;
    int ProductOf(int thing) const override;
    bool TakesNow() const override { return !_isReady && Min == 0; }

protected:
    void Reset() override;
    void ShowStock() override;
    void PlaySounds() override;
    void StopSounds() override;
    void Finished() override;
};
FIELDS(DevicesSepara, _item)
