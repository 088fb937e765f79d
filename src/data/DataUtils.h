#pragma once

#include "storage/Preferences.h"

// Values that belong to no module: they stand in the preferences as they are, and the change log never hears of them.
class DataUtils
{
public:
    static int GetInt(std::string_view key, int otherwise = 0) { return Preferences::GetInt(key, otherwise); }
    static std::string GetString(std::string_view key, std::string_view otherwise = {})
    {
        return Preferences::GetString(key, otherwise);
    }
    static void SetInt(std::string_view key, int value) { Preferences::SetInt(key, value); }
    static void SetString(std::string_view key, std::string_view value) { Preferences::SetString(key, value); }
    static void DeleteKey(std::string_view key) { Preferences::DeleteKey(key); }
};
