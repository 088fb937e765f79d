#pragma once

#include "devices/Devices.h"
#include "figure/Figure.h"

// The trash can opens and closes; what is thrown away is the nurse's affair.
class DevicesTrashCan final : public Devices
{
public:
    Ref<Figure> animator;

    void StartAni();
    void OffAni();
};
FIELDS(DevicesTrashCan, animator)
