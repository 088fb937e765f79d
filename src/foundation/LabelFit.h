#pragma once

#include "core/Fields.h"

class Label;

// How well a text fits its place, and whether it does so in another language as well as in English.
struct LabelFit
{
    std::string text;
    float size = 0;                 // of the letters, in canvas pixels
    float tooWide = 0, tooHigh = 0; // by so many
    bool cutsWord = false;

    static LabelFit Of(const Label& label);

    // What the text's reader has to put up with and the English one hasn't; empty when that is nothing.
    std::string WorseThan(const LabelFit& english) const;
};
FIELDS(LabelFit, text, size, tooWide, tooHigh, cutsWord)
