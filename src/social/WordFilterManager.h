#pragma once

#include "core/OrderedMap.h"

#include <string>
#include <vector>

// Makes a text fit for the chat: it masks bad words and addresses, and tames shouting. Nothing is ever left out.
class WordFilterManager
{
public:
    // Lists of words by their languages; see the table "BadWords". "Harmless" are longer Japanese, Korean and Chinese
    // words that only look as if they held a bad one.
    using Sources = OrderedMap<std::string, std::vector<std::string>>;

    static void Init(); // reads them, once
    static std::string Replace(std::string_view text);
    static std::string ReplaceInName(std::string_view name); // which may shout
};
