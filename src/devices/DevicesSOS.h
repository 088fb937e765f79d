#pragma once

#include "core/GameObject.h"
#include "scene/ClipPlayer.h"

class CusObject;
class DevicesBed;

// Where emergencies arrive by ambulance: each of the two beds has a car of its own, and is there only with its patient.
class DevicesSOS final : public Component
{
public:
    static inline Ref<DevicesSOS> Instance;
    static constexpr int kFirstBed = 7;

    // Set by the template
    Ref<ClipPlayer> _Slidingdoor;          // the gates
    Ref<ClipPlayer> _animation;            // the lamps over them: "idle" or "action"
    std::vector<Ref<ClipPlayer>> _CarSos;  // for bed 7 and bed 8
    std::vector<Ref<GameObject>> _Bienbao; // signs where no bed is in use yet
    Ref<GameObject> PointCusDelay;         // where patients wait for their car

    int MaxSoS = 0;                             // beds in use
    bool SoS1 = false, SoS2 = false;            // taken
    std::vector<Ref<CusObject>> Lst_ALLTypeSoS; // who waits

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void OnFrame() override;

    void LoadInfo();
    void StartDevicesBed();  // somebody has come
    void FinishSoS(int bed); // and left

private:
    Ref<DevicesBed> Bed(int number) const;
    bool& Taken(int bed) { return bed == kFirstBed ? SoS1 : SoS2; }
    Routine Bring(int bed);
    static void StopSounds();
    void OpenGate();
    void CloseGate();

    float _timeClose = 0; // seconds until the gates close; 0 when they are
};
FIELDS(DevicesSOS, _Slidingdoor, _animation, _CarSos, _Bienbao, PointCusDelay)
