#include "foundation/GameSetting.h"

TEST(GameSetting, AHospitalWithoutAMapNeverBecomesCurrent)
{
    EXPECT_EQ(GameSetting::IDHospital(), 1);
    EXPECT_FALSE(Preferences::HasKey("CurrentHosp"));

    GameSetting::IDHospital(7);
    EXPECT_EQ(GameSetting::IDHospital(), 3);
    EXPECT_EQ(Preferences::GetInt("CurrentHosp"), 3);

    GameSetting::IsEndLess = true;
    GameSetting::INTEndLess = 2;
    EXPECT_EQ(GameSetting::IDHospital(), 2);
}

TEST(GameSetting, KnowsPlayersWhoUpdatedFromAnOldVersion)
{
    struct Case
    {
        const char *start, *current;
        bool updated;
    };
    for (const auto& [start, current, updated] :
         {Case{"1.7.0", "1.7.1", true}, {"1.7.1", "1.7.2", false}, {"1.7.0", "", false}, {"1.6", "1.10.0", true}})
    {
        Preferences::SetString("StartVersion", start);
        Preferences::SetString("CurrentVersion", current);
        EXPECT_EQ(GameSetting::CheckUserUpdate(), updated) << start << " " << current;
    }
}
