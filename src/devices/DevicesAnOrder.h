#pragma once

#include "devices/DevicesVisited.h"
#include "devices/Thing.h"

// A machine that patients visit, and that works only when the nurse has brought what belongs into it.
class DevicesAnOrder final : public DevicesVisited
{
public:
    static constexpr int kNeeds = Thing::kSyringe;

    Ref<GameObject> objOrder; // the bubble that asks for it

    bool _isNurseTake = false; // waits for the nurse

    void OnFrame() override;
    void Arrived() override { StartDevicesOrder(); }
    void Leave() override;
    void ServeFinishOrderBoost() override;

    void StartDevicesOrder();
    void StartDevices(); // the nurse has brought it
    void Reset_Devices();

protected:
    int Coins() const override;
    void StopSounds() override;
};
FIELDS(DevicesAnOrder, objOrder)
