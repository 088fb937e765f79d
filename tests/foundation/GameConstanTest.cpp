/*
 * Checks the comparison of version texts, which tells whether the second is newer, and product ids
 * that can be overwritten.
 */
#include "foundation/GameConstan.h"

#include "foundation/GameSetting.h"

TEST(GameConstan, ComparesVersionsPartByPart)
{
    struct Case
    {
        const char *oldVersion, *newVersion;
        bool newer;
    };
    // Parts compare as numbers, so 1.10 is newer than 1.9, and an extra part makes 1.2.0 newer
    // than 1.2. A part that is empty, no number or too large gives false.
    const Case cases[] = {{"1.2.3", "1.2.4", true}, {"1.2.4", "1.2.3", false}, {"1.2", "1.2", false},
                          {"1.2", "1.2.0", true},   {"1.2.0", "1.2", false},   {"1.10", "1.9", false},
                          {"1.2", "2", true},       {"2", "1.9.9", false},     {"1.2", "latest", false},
                          {"1.2", "1..3", false},   {"", "1.0", false},        {"1.0", "99999999999999", false}};
    for (const auto& [oldVersion, newVersion, newer] : cases)
        EXPECT_EQ(GameConstan::CompareString(oldVersion, newVersion), newer) << oldVersion << " " << newVersion;
}

TEST(GameConstan, AnEmptyNewVersionStandsForTheNewestAnnounced)
{
    EXPECT_FALSE(GameConstan::CompareString("1.2", ""));
    // From here on the empty text is read as 1.3.
    GameSetting::strVersion = "1.3";
    EXPECT_TRUE(GameConstan::CompareString("1.2", ""));
}

TEST(GameConstan, ProductIdsCanBeReplaced)
{
    EXPECT_EQ(GameConstan::IAP_Gem01(), "hospital.gem01");
    GameConstan::IAP_Gem01("gem.summer");
    EXPECT_EQ(GameConstan::IAP_Gem01(), "gem.summer");
}
