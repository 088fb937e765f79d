#pragma once

#include "data/DataKey.h"
#include "foundation/SavedValue.h"

// Who is logged in on this device, and how far its save is synchronised.
class DataLoginUtils
{
public:
    static constexpr SavedText SyncLastTime{DataKey::DataLoginKey::SyncLastTime};
};
