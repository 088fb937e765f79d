#pragma once

#include "draw/Text.h"

// The named looks of the game's texts, from assets/styles.xml.
class Styles
{
public:
    // An unknown name gives the look of a plain text, and is logged once.
    static const Lettering& Find(const StyleName& name);
    static bool Exists(std::string_view name);

    static void Reload();
};
