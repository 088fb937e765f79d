#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// Keeps what the server announces. It says the same at every login, and each write would be an upload.
class EventSchedule
{
public:
    static void Keep(DataManagerBase& module, DataKey::Key key, const std::string& value)
    {
        if (module.GetString(key) != value)
            module.SetString(key, value);
    }
    static void Keep(DataManagerBase& module, DataKey::Key key, int value)
    {
        if (module.GetInt(key) != value)
            module.SetInt(key, value);
    }
};
