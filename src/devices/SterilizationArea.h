#pragma once

#include "core/GameObject.h"
#include "devices/DevicesSterilizer.h"
#include "foundation/NotBuilt.h"

// The pair of large sterilizers.
class SterilizationArea final : public Component
{
public:
    static inline Ref<SterilizationArea> Instance;

    Ref<DevicesSterilizer> _may1, _may2;
    std::vector<int> IDMachines; // those that were tapped: 1 or 2

    void LoadInfo() { NotBuilt("the large sterilizers"); }
};
