#pragma once

#include "data/DataKey.h"
#include "foundation/SavedValue.h"

// Who is logged in, and on which device.
class DataLoginUtils final
{
public:
    static constexpr SavedText SyncLastTime{DataKey::DataLoginKey::SyncLastTime};

    static std::string GetDeviceID() { return Preferences::GetString(DataKey::DataLoginKey::SyncDeviceId); }
};
