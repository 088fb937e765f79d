#pragma once

#include "foundation/SavedValue.h"

// Who is logged in, and on which device.
class DataLoginUtils final
{
public:
    static std::string GetDeviceID() { return Preferences::GetString("SyncDeviceId"); }
};
