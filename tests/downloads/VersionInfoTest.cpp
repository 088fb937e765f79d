#include "downloads/VersionInfo.h"

#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"

TEST(VersionInfo, TakesDefaultsForWhatTheFileDoesNotSay)
{
    GameSetting::LevelUnlock_SSP = 99;
    EXPECT_TRUE(VersionInfo::SetData({{"State", "ON"}, {"TimeLoop_AnimButton_Map", "2.5"}, {"Open_SSP", "-1"}}));
    EXPECT_EQ(GameSetting::strState, "ON");
    EXPECT_EQ(GameSetting::TimeLoop_AnimButton_Map, 2.5f);
    EXPECT_EQ(GameSetting::Open_SSP, -1);
    EXPECT_EQ(GameSetting::LevelUnlock_SSP, 18);
    EXPECT_EQ(GameConstan::MailSupport(), "support@example.com");
}

TEST(VersionInfo, StopsAtAValueThatIsNoNumber)
{
    GameSetting::Open_SSP = 5;
    EXPECT_FALSE(VersionInfo::SetData({{"LevelUnlock_Social", "30"}, {"Open_SSP", "yes"}, {"Open_Holiday", "1"}}));
    EXPECT_EQ(GameSetting::LevelUnlock_Social, 30);
    EXPECT_EQ(GameSetting::Open_SSP, 5);
    EXPECT_EQ(GameSetting::Open_Holiday, 0);
}

TEST(VersionInfo, RefusesWhatIsNoFlatObject)
{
    for (const char* const text : {"", "<html>", "[1]", R"({"a": {}})"})
        EXPECT_FALSE(VersionInfo::Parse(text)) << text;
    EXPECT_TRUE(VersionInfo::Parse(R"({"a": 1})"));
}
