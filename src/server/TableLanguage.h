#pragma once

#include "foundation/TableFiles.h"

// A language that can be chosen.
struct LanguageItemData
{
    int ID = 0;
    std::string Name;
    bool TurnOn = false;
};
FIELDS(LanguageItemData, ID, Name, TurnOn)

// The languages of the settings.
struct TableLanguage
{
    static constexpr const char* TABLE_NAME = "Language";

    std::vector<LanguageItemData> datas; // in the order of the file

    static TableLanguage LoadLocalCfg();
};
