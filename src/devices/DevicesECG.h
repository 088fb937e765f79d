#pragma once

#include "devices/DevicesVisited.h"
#include "draw/Sprite.h"

// The ECG, or what takes its place: a patient goes there from his bed, and the nurse brings the result to the bed.
// Until then nobody else can use it.
class DevicesECG final : public DevicesVisited
{
public:
    Ref<Sprite> _ItemECG; // the result

    bool _isNurseTake = false;         // the nurse has it
    int id_Stick = 0, id_Medicine = 0; // illness and result

    void OnFrame() override;
    void Arrived() override { StartDevicesECG(); }
    void Leave() override;

    void StartDevicesECG();
    int NurseTakeDevicesECG(); // what she gets

protected:
    void StopSounds() override;

private:
    void FinishDevices();
};
FIELDS(DevicesECG, _ItemECG)
