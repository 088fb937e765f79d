/*
 * Checks how Text breaks, measures and shrinks a text, which font each letter comes from, and how
 * GlyphAtlas draws outlines. Widths are measured with the same style rather than written as
 * numbers, so the tests hold whatever the exact size of the letters. Lines reduces a layout to the
 * text of its lines, which most line-break checks compare.
 */
#include "draw/Text.h"

#include "draw/Font.h"
#include "draw/GlyphAtlas.h"
#include "text/Languages.h"

#include <gtest/gtest.h>
#include <set>

namespace
{
const Lettering kStyle{.font = "Baloo2-ExtraBold", .size = 40};

// A line's begin and end count bytes, not letters, so they can cut the UTF-8 text directly.
std::vector<std::string> Lines(const std::string& text, float width)
{
    std::vector<std::string> lines;
    for (const auto& line : Text::Layout(kStyle, text, width).lines)
        lines.push_back(
            text.substr(static_cast<std::size_t>(line.begin), static_cast<std::size_t>(line.end - line.begin)));
    return lines;
}
}

TEST(Text, BreaksLinesWhereReadersExpectIt)
{
    // Just wide enough for the first two words. The space at the break belongs to neither line,
    // and a width of 0 further down means no limit.
    const float width = Text::Measure(kStyle, "Well done,").x;
    using Expected = std::vector<std::string>;
    EXPECT_EQ(Lines("Well done, nurse", width), (Expected{"Well done,", "nurse"}));
    EXPECT_EQ(Lines("Well done, nurse", 0), (Expected{"Well done, nurse"}));
    EXPECT_EQ(Lines("a\n\nb", width), (Expected{"a", "", "b"}));
    EXPECT_EQ(Lines("", width), (Expected{""}));
    // Eleven letters would fit, yet the line ends after seven, since the next break would fall
    // within a word.
    const float japanese = Text::Measure(kStyle, "棚から塗り薬を取ってき").x;
    EXPECT_EQ(Lines("棚から塗り薬を取ってきてください。", japanese),
              (Expected{"棚から塗り薬を", "取ってきてください。"}));
    // Sentences stay whole where that needs no more lines.
    const float chinese = Text::Measure(kStyle, "快叫医生！别让病").x;
    EXPECT_EQ(Lines("快叫医生！别让病人等。", chinese), (Expected{"快叫医生！", "别让病人等。"}));
    // Eight letters fit in a line. Keeping the second sentence of ten whole would take three lines
    // instead of two, so the first line is filled up.
    EXPECT_EQ(Lines("快叫医生！别让病人们等得太久。", chinese), (Expected{"快叫医生！别让病", "人们等得太久。"}));
    const auto cut = Text::Layout(kStyle, "Wonderfulwonderful", width);
    EXPECT_TRUE(cut.broken);
    for (const auto& line : cut.lines)
        EXPECT_LE(line.width, width);
}

TEST(Text, AMissingLetterComesFromAnotherFont)
{
    const int baloo = Fonts::Index("Baloo2-ExtraBold");
    const auto mixed = Text::Layout(kStyle, "aЖ");
    ASSERT_EQ(mixed.letters.size(), 2u);
    EXPECT_EQ(mixed.letters[0].font, baloo);
    EXPECT_NE(mixed.letters[1].font, baloo);
    // Glyph 0 is what a font shows for a letter it lacks.
    EXPECT_NE(mixed.letters[1].glyph, 0u);
    // What no font has, and bytes that are no text, still take their place.
    for (const char* const odd : {"\U0001F600", "\xff\xfe", "e\u0301\u200d"})
        EXPECT_GT(Text::Measure(kStyle, odd).x, 0) << odd;
}

TEST(Text, TheLanguagesOwnFontStepsInFirstUnlessItLacksPartOfAName)
{
    const auto fontsOf = [](const char* text)
    {
        std::set<int> fonts;
        for (const auto& letter : Text::Layout(kStyle, text).letters)
            fonts.insert(letter.font);
        return fonts;
    };
    for (const char* const language : {"Chinese", "Japanese"})
    {
        Languages::Current(language);
        EXPECT_EQ(fontsOf("病院"), std::set{Fonts::Index(language)});
        // The Japanese font lacks a letter of this name, and then the whole name changes to the
        // Chinese font, not just that letter.
        EXPECT_EQ(fontsOf("简体中文"), std::set{Fonts::Index("Chinese")});
    }
}

TEST(Text, KoreanIsAsLargeAsChinese)
{
    EXPECT_NEAR(Text::Measure(kStyle, "한국어").x, Text::Measure(kStyle, "中国人").x, 0.1f * 3 * kStyle.size);
}

TEST(Text, FitShrinksOnlyAsFarAsNeeded)
{
    const std::string text = "A rather long text";
    const Vec2 full = Text::Measure(kStyle, text);
    EXPECT_EQ(Text::Fit(kStyle, text, full, 10).scale, 1);
    const auto smaller = Text::Fit(kStyle, text, {full.x * 0.7f, full.y}, 10, TextAlign::Middle, false);
    EXPECT_EQ(smaller.lines.size(), 1u);
    EXPECT_NEAR(smaller.scale, 0.7f, 0.03f);
    // The last number is the smallest size allowed: 20 of 40 gives 0.5, even if the text still
    // doesn't fit.
    EXPECT_FLOAT_EQ(Text::Fit(kStyle, text, {1, 1}, 20).scale, 0.5f);
}

TEST(Text, NoShortWordIsLeftAloneInTheLastLineOfATextInTheMiddle)
{
    const std::string text = "Tap the patient to offer a bed.";
    // Leaves no room for "bed.", which therefore stands alone when aligned left. In the middle,
    // words move down until the last line is over half as wide as the text.
    const Vec2 box{Text::Measure(kStyle, "Tap the patient to offer a ").x, 1000};
    const auto left = Text::Fit(kStyle, text, box, 10, TextAlign::Left), middle = Text::Fit(kStyle, text, box, 10);
    ASSERT_EQ(left.lines.size(), 2u);
    ASSERT_EQ(middle.lines.size(), 2u);
    EXPECT_LT(left.lines[1].width, left.size.x / 4);
    EXPECT_GT(middle.lines[1].width, middle.size.x / 2);
}

TEST(Text, AnOutlineIsAsWideAtAnySize)
{
    const int font = Fonts::Index("Baloo2-ExtraBold");
    const std::uint32_t glyph = Text::Layout(kStyle, "B").letters.at(0).glyph;
    for (const int size : {9, 40, 41, 170})
        for (const int outline : {1, 3, 8})
        {
            // Size and outline are given in 64ths of a pixel. An outline of 3 adds 3 on each side,
            // so 6 to the width, give or take 1 for rounding.
            const DrawnGlyph& plain = GlyphAtlas::Find({font, glyph, size * 64, 0, 0});
            const DrawnGlyph& wide = GlyphAtlas::Find({font, glyph, size * 64, outline * 64, 0});
            EXPECT_NEAR(wide.width - plain.width, 2 * outline, 1) << size;
            EXPECT_NEAR(wide.height - plain.height, 2 * outline, 1) << size;
            EXPECT_NEAR(plain.left - wide.left, outline, 1) << size;
        }
    EXPECT_FALSE(GlyphAtlas::Find({font, glyph, 0, 64, 0}).texture);
}
