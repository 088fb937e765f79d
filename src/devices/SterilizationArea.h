#pragma once

#include "core/GameObject.h"
#include "devices/DevicesSterilizer.h"

// Where the large sterilizers stand: one at first, two from their second upgrade on.
class SterilizationArea final : public Component
{
public:
    static inline Ref<SterilizationArea> Instance;

    Ref<DevicesSterilizer> _may1, _may2;
    std::vector<Ref<GameObject>> pointMachines; // one alone, and the second and the first of two

    void OnEnable() override;
    void OnDisable() override;

    void LoadInfo();
    void LoadLevelUp(); // the first one is loaded like all devices

private:
    void Place();
};
FIELDS(SterilizationArea, _may1, _may2, pointMachines)
