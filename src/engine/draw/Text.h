#pragma once

#include "core/Fields.h"

// How a text looks. Lengths are canvas pixels.
struct Lettering
{
    FontName font = "Baloo2-ExtraBold";
    float size = 40;
    Color color{};
    float outline = 0; // width on each side of the letters
    Color outlineColor{0, 0, 0, 1};
    Vec2 shadow{}; // how far it falls; y grows upwards
    Color shadowColor{0, 0, 0, 0};
    float lineSpacing = 1; // 1 is a quarter more than the letters' size
};
FIELDS(Lettering, font, size, color, outline, outlineColor, shadow, shadowColor, lineSpacing)

enum class TextAlign
{
    Left,
    Middle,
    Right
};
ENUM_NAMES(TextAlign, Left, Middle, Right)

// A text set into lines. The origin is the left end of the top line's upper edge; y grows upwards.
struct TextLayout
{
    struct Letter
    {
        std::uint32_t glyph; // in its font
        int font;            // from Fonts
        Vec2 at;             // on its base line
        int line;
        int index; // of its first byte in the text
    };
    struct Line
    {
        float left, base, width;
        int begin, end; // bytes of the text
    };
    std::vector<Letter> letters;
    std::vector<Line> lines;
    Vec2 size;
    bool broken = false; // a word had to be cut because it is wider than the line
    float scale = 1;     // below 1 when the text was made smaller to fit
};

namespace Text
{
// Lines break at spaces where `width` asks for it (0: only where the text says so). Needs no window.
TextLayout Layout(const Lettering& style, std::string_view text, float width = 0, TextAlign align = TextAlign::Left);
// Makes the letters smaller, down to `smallest`, until all fits into the box. Lines in the middle end up about as long.
TextLayout Fit(const Lettering& style, std::string_view text, Vec2 box, float smallest,
               TextAlign align = TextAlign::Middle, bool wrap = true);
inline Vec2 Measure(const Lettering& style, std::string_view text, float width = 0)
{
    return Layout(style, text, width).size;
}
}
