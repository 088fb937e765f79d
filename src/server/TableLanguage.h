#pragma once

#include "foundation/TableFiles.h"

// A language that can be chosen.
struct LanguageItemData
{
    int ID = 0;
    std::string Name;
    bool TurnOn = false;
    std::string Code; // as devices name it
};
FIELDS(LanguageItemData, ID, Name, TurnOn, Code)

// The languages of the settings.
struct TableLanguage
{
    static constexpr const char* TABLE_NAME = "Language";

    std::vector<LanguageItemData> datas; // in the order of the file

    static TableLanguage LoadLocalCfg();
    static std::string OfDevice(); // the best that its owner reads; empty when there is none
};
