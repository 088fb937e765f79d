#pragma once

#include "devices/Devices.h"

// Takes taps and a place in the registry, and does nothing else.
class DevicesnNone final : public Devices
{
};
