/*
 * Marks in sample texts where a line may end, and how gladly, then compares the result with the
 * expected marks. WithBreaks asks about each pair of neighbouring letters and leaves out pairs
 * with a space, so the marks show the breaks inside words.
 */
#include "text/LineBreaks.h"

#include "text/Utf.h"

namespace
{
// "/" where a line may end, "|" where it does so rather.
std::string WithBreaks(std::string_view text)
{
    std::string marked;
    // Starting with a space keeps a mark from the front of the text.
    char32_t before = ' ';
    while (!text.empty())
    {
        const char32_t letter = Utf::TakeFirst(text);
        const LineBreak here = IsSpace(before) || IsSpace(letter) ? LineBreak::None : BreakBetween(before, letter);
        // The strongest kind, after a full stop or a comma in the samples, is marked "||".
        marked += here == LineBreak::Phrase     ? "||"
                  : here == LineBreak::Good     ? "|"
                  : here == LineBreak::Possible ? "/"
                                                : "";
        Utf::Append(marked, letter);
        before = letter;
    }
    return marked;
}
}

TEST(LineBreaks, AreWhereReadersOfEachLanguageExpectThem)
{
    for (const auto& [text, expected] : {
             std::pair{"Herz-Kreislauf ist Schwerstarbeit.", "Herz-|Kreislauf ist Schwerstarbeit."},
             {"Niveau\u00a0: « oui »", "Niveau\u00a0: « oui »"},
             {"환자를 도와요. \"네!\"", "환자를 도와요. \"네!\""},
             {"ブースターを使う", "ブースター/を|使/う"},
             {"ベッドへ。次は？", "ベッド/へ。||次/は？"},
             {"次のお題", "次/の/お題"},
             {"「ちょっと」と10人", "「ちょっ/と」|と|10人"},
             {"第3关，他说“你好”。", "第3关，||他/说/“你/好”。"},
         })
        EXPECT_EQ(WithBreaks(text), expected);
}
