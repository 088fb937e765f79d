/*
 * Dresses the label on the same object in a named style, or in colours given one by one. Both ways
 * take the label's present lettering, change outline and shadow, and put it back, so font and size
 * stay.
 */
#include "foundation/TextStyle.h"

#include "core/Log.h"
#include "foundation/UIUtils.h"
#include "ui/Styles.h"

void TextStyle::ChangeStyleText(std::string name)
{
    typeText = std::move(name);
    SetStyleText();
}

void TextStyle::SetStyleText()
{
    if (typeText.empty() || typeText == "None")
        return;
    // The label stays as it was, and typeText keeps the unknown name.
    if (!Styles::Exists(typeText))
        return Log::Once(LogLevel::Warning, "no text style is called \"" + typeText + "\"");

    const auto label = Get<Label>();
    const Lettering& style = Styles::Find(typeText);
    Lettering look = label->Look();
    // Widths in a style belong to its own size: with 60 there and 30 here the scale is 0.5, and an
    // outline of 4 becomes 2.
    const float scale = look.size / style.size;
    if (!custom_set_outline)
    {
        // customOutline saves only the width; the colour still comes from the style.
        look.outline = customOutline ? look.outline : style.outline * scale;
        look.outlineColor = style.outlineColor;
    }
    look.shadow = customShadow ? look.shadow : style.shadow * scale;
    look.shadowColor = style.shadowColor;
    label->Look(look);
    label->Color(style.color);
}

void TextStyle::ChangeTextColor(const std::string& textColor, const std::string& outlineColor,
                                const std::string& shadowColor)
{
    // Otherwise a later SetStyleText, such as the one on the first frame, would paint the old
    // style over these colours.
    typeText = "None";
    const auto label = Get<Label>();
    Lettering look = label->Look();
    const auto colorOrNone = [](const std::string& hex) {
        return hex.empty() ? Color{0, 0, 0, 0} : UIUtils::HexToColor(hex);
    };
    look.outlineColor = colorOrNone(outlineColor);
    look.shadowColor = colorOrNone(shadowColor);
    label->Look(look);
    if (!textColor.empty())
        label->Color(UIUtils::HexToColor(textColor));
}
