#pragma once

#include "devices/DevicesCovered.h"

// Gives drinks to those who wait, in levels that let it. The nurse fills it up.
class DevicesWaterVending final : public DevicesCovered
{
public:
    std::vector<Ref<GameObject>> _ListItem; // the bottles
    Ref<GameObject> closed;                 // before them where it gives none

    void OnFrame() override;

    static bool IsOn();
    void ServerCus();                // a patient took a bottle
    void NurseDevicesWaterVending(); // the nurse begins to fill it; _isFinish says when it is full

protected:
    void Reset() override;
    bool TakesTaps() const override { return IsOn(); }
    void StopSounds() override;

private:
    void ShowBottles();
};
FIELDS(DevicesWaterVending, _ListItem, closed)
