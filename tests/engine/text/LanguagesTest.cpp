/*
 * Looks up terms in the current language and hears of its changes. Adding to a language again
 * merges: "Play" is replaced and "Level" stays. A term lacking in the current language reads as
 * empty, with no fallback to another.
 */
#include "text/Languages.h"

namespace
{
struct TermLabel : Entity
{
    void Vanish() { Perish(); }
};
}

TEST(Languages, ATermReadsInTheCurrentLanguage)
{
    Languages::Add("English", {{"Play", "Play"}, {"Level", "Level"}});
    Languages::Add("Japanese", {{"Play", "遊ぶ"}});
    Languages::Add("English", {{"Play", "Start"}});
    EXPECT_EQ(Languages::Text("Play"), "");
    Languages::Current("English");
    EXPECT_EQ(Languages::Text("Play"), "Start");
    EXPECT_EQ(Languages::Text("Level"), "Level");
    Languages::Current("Japanese");
    EXPECT_EQ(Languages::Text("Play"), "遊ぶ");
    EXPECT_EQ(Languages::Text("Level"), "");
    // Known from English, though Japanese is current.
    EXPECT_TRUE(Languages::HasTerm("Level"));
    EXPECT_FALSE(Languages::HasTerm("Ann"));
}

TEST(Languages, AChangeIsToldWhileTheOwnerLives)
{
    TermLabel label;
    int told = 0;
    Languages::WhenChanged(Ref(&label), [&] { ++told; });
    Languages::Current("English");
    // Choosing the current language again tells nobody.
    Languages::Current("English");
    EXPECT_EQ(told, 1);
    // The object still exists in memory; having perished is enough to silence it.
    label.Vanish();
    Languages::Current("Korean");
    EXPECT_EQ(told, 1);
}
