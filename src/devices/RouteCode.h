#pragma once

// The number of a device in its hospital's own counting. Her queue, her routes and saved levels go by it.
// Not the same as its DeviceSlot.
enum class RouteCode
{
    Start = 0 // where the nurse stands at first; no device has it
};
