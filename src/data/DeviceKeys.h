#pragma once

#include <string_view>

// Preferences that belong to the device or the login, not to the player's progress: they are never uploaded, and they
// stay when the save is replaced. A key that begins with "Device_" is one of them.
class DeviceKeys
{
public:
    static bool Contains(std::string_view key);
};
