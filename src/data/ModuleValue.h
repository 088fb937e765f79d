#pragma once

#include "data/DataManagerBase.h"

#include <algorithm>
#include <limits>

// A property of a data module: `module.Level()` reads it, `module.Level(5)` writes it.
// A first read stores the default, and with it the save knows every value that was asked for.
class ModuleInt
{
public:
    struct Bounds
    {
        int least = std::numeric_limits<int>::min(), most = std::numeric_limits<int>::max();
    };

    // A save from elsewhere may hold anything: what lies beyond the bounds is read as the nearest value within.
    ModuleInt(DataManagerBase* module, const char* key, int otherwise, Bounds bounds)
        : module(module), key(key), otherwise(otherwise), bounds(bounds)
    {
    }
    ModuleInt(DataManagerBase* module, const char* key, int otherwise = 0) : ModuleInt(module, key, otherwise, {}) {}

    int operator()() const { return std::clamp(module->GetInt(key, otherwise), bounds.least, bounds.most); }
    void operator()(int value) const { module->SetInt(key, value); }

private:
    DataManagerBase* module;
    const char* key;
    int otherwise;
    Bounds bounds;
};

class ModuleFloat
{
public:
    ModuleFloat(DataManagerBase* module, const char* key) : module(module), key(key) {}
    float operator()() const { return module->GetFloat(key, 0); }
    void operator()(float value) const { module->SetFloat(key, value); }

private:
    DataManagerBase* module;
    const char* key;
};

class ModuleText
{
public:
    ModuleText(DataManagerBase* module, const char* key, const char* otherwise = "")
        : module(module), key(key), otherwise(otherwise)
    {
    }
    std::string operator()() const { return module->GetString(key, otherwise); }
    void operator()(std::string_view value) const { module->SetString(key, value); }

private:
    DataManagerBase* module;
    const char* key;
    const char* otherwise;
};
