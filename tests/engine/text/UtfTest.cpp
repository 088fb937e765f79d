/*
 * Treats UTF-8 texts by the count of UTF-16 units, survives broken bytes, and knows case and
 * category beyond ASCII.
 */
#include "text/Utf.h"

TEST(Utf, LengthsAndPlacesCountUtf16Units)
{
    const std::string text = "aé遊😀b"; // of 1, 1, 1, 2 and 1 units
    EXPECT_EQ(Utf::Length(text), 6U);
    EXPECT_EQ(Utf::Part(text, 1, 2), "é遊");
    EXPECT_EQ(Utf::Part(text, 3), "😀b");
    // Units 3 and 4 are the two halves of the emoji. A part that would cut it leaves it out, at
    // its end as at its beginning.
    EXPECT_EQ(Utf::Part(text, 0, 4), "aé遊");
    EXPECT_EQ(Utf::Part(text, 4), "b");
    EXPECT_EQ(Utf::Part(text, 9), "");
}

TEST(Utf, BrokenTextsAreReadToTheirEnd)
{
    for (const std::string broken : {"a\xff", "a\xe9", "a\xed\xa0\x80", "a\xc0\xaf", "a\xf0\x9f\x98"})
    {
        EXPECT_FALSE(Utf::IsValid(broken));
        EXPECT_EQ(Utf::Part(broken, 0, 2), "a\xEF\xBF\xBD");
    }
    EXPECT_TRUE(Utf::IsValid("aé遊😀b"));
}

TEST(Utf, CaseAndCategoryKnowEveryScript)
{
    EXPECT_EQ(Utf::ToUpper("thưởng straße ж1"), "THƯỞNG STRAẞE Ж1");
    EXPECT_EQ(Utf::ToLower("ÄÇ ЖΩ"), "äç жω");
    EXPECT_EQ(Utf::Category(U'😀'), "So");
    EXPECT_EQ(Utf::Category(U'\u200D'), "Cf");
}
