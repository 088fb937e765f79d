#pragma once

#include "core/OrderedMap.h"

#include <string>
#include <string_view>

// The game's texts in the player's language. A language is a folder under assets/Texts, of which every file holds
// terms and their texts; {[NAME]} in a text stands for a value that the caller gives.
class I18nManager
{
public:
    using ParamValues = OrderedMap<std::string, std::string>;

    // When the game starts, and to read them anew. Until the player chooses, he gets the language that is given, or
    // else English. WARDVALE_LANGUAGE=Japanese shows the game in that one, whatever was chosen.
    static void LoadTexts(const std::string& unlessChosen = {});

    static const std::string& CurrentLanguage();
    static void CurrentLanguage(const std::string& name); // for good; one that isn't there changes nothing

    static bool CheckTermExist(std::string_view term);
    // The term itself where it has no text.
    static std::string GetTextI18n(const std::string& term, const ParamValues& paramValues = {});
};
