#pragma once

#include "storage/Preferences.h"

// A single number or text kept in the preferences: `value()` reads it, `value(5)` writes it at once. It goes when a
// save is taken over or somebody logs out, unless its key begins with "Device_".
struct SavedInt
{
    const char* key;
    int otherwise = 0;

    int operator()() const { return Preferences::GetInt(key, otherwise); }
    void operator()(int value) const { Preferences::SetInt(key, value); }
};

struct SavedText
{
    const char* key;
    const char* otherwise = "";

    std::string operator()() const { return Preferences::GetString(key, otherwise); }
    void operator()(std::string_view value) const { Preferences::SetString(key, value); }
};
