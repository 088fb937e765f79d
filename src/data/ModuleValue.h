#pragma once

#include "data/DataManagerBase.h"

// A property of a data module: `module.Level()` reads it, `module.Level(5)` writes it.
// A first read stores the default, and with it the save knows every value that was asked for.
class ModuleInt
{
public:
    ModuleInt(DataManagerBase* module, const char* key, int otherwise = 0)
        : module(module), key(key), otherwise(otherwise)
    {
    }
    int operator()() const { return module->GetInt(key, otherwise); }
    void operator()(int value) const { module->SetInt(key, value); }

private:
    DataManagerBase* module;
    const char* key;
    int otherwise;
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
