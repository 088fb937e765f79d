#pragma once

#include "devices/DevicesVisited.h"

// The scanner: a patient goes there from his bed, and comes back.
class DevicesCDFI final : public DevicesVisited
{
public:
    bool heart = false; // it is a monitor, and sounds like one

    void OnFrame() override;
    void Arrived() override { StartDevicesCDFI(); }
    void ServeFinishOrderBoost() override;

    void StartDevicesCDFI();
    void Reset_DevicesCDFI(); // sends the patient back to his bed

protected:
    bool TakesTaps() const override { return false; } // the nurse has nothing to do there
    void StopSounds() override;
};
FIELDS(DevicesCDFI, heart)
