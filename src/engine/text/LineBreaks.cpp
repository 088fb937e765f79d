/*
 * Decides how well a line may end between two neighbouring characters, in scripts with spaces and
 * without. BreakBetween first rules out the places where a break would split something, then
 * grades the rest from Possible to Phrase. It sees just the one pair, so choosing among the grades
 * is up to the caller.
 */
#include "text/LineBreaks.h"

#include <string_view>

namespace
{
constexpr std::u32string_view kNeverFirst = U"、。，．！？：；・…‥ー～％℃々ゝゞヽヾ」』）】〉》〕］｝’”!?,.:;%)]}"
                                            U"ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ";
constexpr std::u32string_view kNeverLast = U"「『（【〈《〔［｛‘“([{第￥+-#";
constexpr std::u32string_view kEndOfPhrase = U"、。，；：！？", kEndOfQuote = U"」』）";

bool IsIn(char32_t character, char32_t first, char32_t last)
{
    return character >= first && character <= last;
}

// Chinese and Japanese texts have no spaces: their lines end between letters.
bool IsHan(char32_t c)
{
    return IsIn(c, 0x2e80, 0x2fdf) || IsIn(c, 0x3400, 0x9fff) || IsIn(c, 0xf900, 0xfaff) || IsIn(c, 0x20000, 0x3ffff);
}

bool IsKatakana(char32_t c)
{
    return IsIn(c, 0x30a1, 0x30ff) && c != U'・';
}

// Wider than IsHan: kana and full-width signs also allow a break beside them without a space.
bool StandsAlone(char32_t c)
{
    return IsHan(c) || IsIn(c, 0x3000, 0x30ff) || IsIn(c, 0xff00, 0xff9f);
}

bool IsDigit(char32_t c)
{
    // Only ASCII digits; full-width ones count as StandsAlone.
    return IsIn(c, '0', '9');
}
}

bool IsSpace(char32_t character)
{
    return character == ' ' || character == '\t' || character == 0x3000;
}

bool IsHiragana(char32_t character)
{
    return IsIn(character, 0x3041, 0x309f);
}

LineBreak BreakBetween(char32_t before, char32_t after)
{
    // Has to come first, as the tests below would forbid it: "well-known" may break after its
    // dash.
    if (before == '-')
        return LineBreak::Good;
    const bool isWord = IsKatakana(before) && IsKatakana(after);
    const bool isAmount = IsDigit(before) && StandsAlone(after);                // "10人"
    const bool isPolite = (before == U'お' || before == U'ご') && IsHan(after); // "お題"
    if ((!StandsAlone(before) && !StandsAlone(after)) || isWord || isAmount || isPolite ||
        kNeverFirst.find(after) != kNeverFirst.npos || kNeverLast.find(before) != kNeverLast.npos)
        return LineBreak::None;
    // In Japanese a new word mostly begins where the small words before it, in hiragana, end.
    const bool beginsWord = IsHiragana(before) && !IsHiragana(after);
    // In "猫が好き" the break before 好 is Good, since the hiragana が ends there; the other two are
    // Possible.
    return kEndOfPhrase.find(before) != kEndOfPhrase.npos               ? LineBreak::Phrase
           : beginsWord || kEndOfQuote.find(before) != kEndOfQuote.npos ? LineBreak::Good
                                                                        : LineBreak::Possible;
}
