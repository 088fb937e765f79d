#pragma once

#include "ui/Label.h"

// A line such as "Points ........ 120": two texts with dots between them. Both texts have a ContentFit.
struct TextDot
{
    Ref<Label> txtBegin, txtEnd, txtDot;
    float MaxBeginTextWidth = 150, MaxEndTextWidth = 100;
    float WIDTH_TOTAL = 420; // from one text's place to the other's

    void UpdateUI();
    void UpdateUI(const std::string& textBegin, const std::string& textEnd);
};
FIELDS(TextDot, txtBegin, txtEnd, txtDot, MaxBeginTextWidth, MaxEndTextWidth, WIDTH_TOTAL)
