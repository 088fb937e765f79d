/*
 * Writes numbers for display and reads them from text. Reading accepts outer spaces and one sign,
 * but any remainder or a value out of range gives no number.
 */
#include "text/Numbers.h"

TEST(Numbers, ThousandsAreSetApart)
{
    EXPECT_EQ(Numbers::Grouped(0), "0");
    EXPECT_EQ(Numbers::Grouped(999), "999");
    EXPECT_EQ(Numbers::Grouped(1000), "1,000");
    // The sign is no digit, so no comma follows it.
    EXPECT_EQ(Numbers::Grouped(-123456), "-123,456");
    EXPECT_EQ(Numbers::Grouped(1234567), "1,234,567");
}

TEST(Numbers, FloatsHaveAtMostSevenDigitsAndNoExponent)
{
    EXPECT_EQ(Numbers::Text(1.5f), "1.5");
    EXPECT_EQ(Numbers::Text(2), "2");
    EXPECT_EQ(Numbers::Text(5000 / 3600.0f), "1.388889");
    EXPECT_EQ(Numbers::Text(0.1f), "0.1");
    // The whole part is written in full even with eight digits; the limit shortens decimals.
    EXPECT_EQ(Numbers::Text(12345678), "12345678");
    // Floats of this size have no fractions, so the literal itself is already 10000000.
    EXPECT_EQ(Numbers::Text(9999999.5f), "10000000");
}

TEST(Numbers, OnlyWholeTextsAreNumbers)
{
    EXPECT_EQ(Numbers::ParseInt(" +12 "), 12);
    EXPECT_EQ(Numbers::ParseInt("-2147483648"), -2147483647 - 1);
    EXPECT_EQ(Numbers::ParseFloat("2.5"), 2.5f);
    EXPECT_EQ(Numbers::ParseFloat("-.5"), -0.5f);
    for (const auto* text : {"", " ", "+", "-", "+-1", "1 2", "1.5x", "0x10", "2147483648", "1,5", "--1"})
        EXPECT_FALSE(Numbers::ParseInt(text)) << text;
    for (const auto* text : {"", "1,5", "nan", "inf", "1e99", "1.5.1"})
        EXPECT_FALSE(Numbers::ParseFloat(text)) << text;
}
