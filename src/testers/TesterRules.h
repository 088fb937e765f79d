#pragma once

#include "foundation/TableFiles.h"

// Who may use the testers' panel. An empty country lets every test device in.
struct TesterRules
{
    std::string Country, Code;

    static constexpr const char* TABLE_NAME = "Testers";
    static TesterRules Load() { return TableFiles::Load<TesterRules>(TABLE_NAME); }
};
FIELDS(TesterRules, Country, Code)
