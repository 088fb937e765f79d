#pragma once

#include "text/Languages.h"

using TextsByLanguage = std::map<std::string, Languages::Terms>;

// What is wrong in the other languages, seen from the English texts: terms that one lacks or has too many, other values
// to fill in, and letters that no font has.
std::vector<std::string> CheckTranslations(const TextsByLanguage& texts);
