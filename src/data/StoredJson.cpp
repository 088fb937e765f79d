#include "data/StoredJson.h"

#include "core/Log.h"
#include "storage/Preferences.h"

bool StoredJson::Read(void* value, const ValueType& type, const std::string& name, std::string_view text,
                      Reading reading)
{
    if (text.empty())
        return true;
    try
    {
        ReadText(value, type, text, reading);
        return true;
    }
    catch (const BadValue& error)
    {
        Log::Once(LogLevel::Error, "saved values \"" + name + "\": " + error.what());
        Preferences::SetString(name + "_unreadable", text);
        return false;
    }
}
