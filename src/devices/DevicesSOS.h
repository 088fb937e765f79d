#pragma once

#include "core/GameObject.h"
#include "foundation/NotBuilt.h"

class CusObject;

// Where emergencies arrive by ambulance.
class DevicesSOS final : public Component
{
public:
    static inline Ref<DevicesSOS> Instance;

    int MaxSoS = 0;                  // beds in use
    bool SoS1 = false, SoS2 = false; // taken
    std::vector<Ref<CusObject>> Lst_ALLTypeSoS;
    Ref<GameObject> PointCusDelay;

    void LoadInfo() { NotBuilt("emergencies"); }
    void StartDevicesBed() { NotBuilt("emergencies"); }
    void FinishSoS(int) { NotBuilt("emergencies"); } // bed
};
