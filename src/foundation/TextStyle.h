#pragma once

#include "ui/Label.h"

// Gives the label beside it one of the looks in assets/styles.xml, but leaves its font and size.
class TextStyle final : public Component
{
public:
    std::string typeText;            // "None" or empty leaves the label as it is
    bool custom_set_outline = false; // the label keeps its outline
    bool customOutline = false;      // only the outline's width
    bool customShadow = false;       // only the way its shadow falls

    void OnFirstFrame() override { SetStyleText(); }

    void ChangeStyleText(std::string name);
    void SetStyleText();

    // Colours as "FF3D3C". An empty text leaves the letters' colour, and takes outline or shadow away.
    void ChangeTextColor(const std::string& textColor, const std::string& outlineColor, const std::string& shadowColor);
};
FIELDS(TextStyle, typeText, custom_set_outline, customOutline, customShadow)
