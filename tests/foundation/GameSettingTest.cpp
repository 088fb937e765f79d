/*
 * Checks the global game settings: which hospital is current in each kind of run, who counts as
 * updated, and how season times are counted. Several answers depend on stored preferences and on
 * the kind of run, so the tests set these first.
 */
#include "foundation/GameSetting.h"
#include "data/DataManager.h"
#include "foundation/TimeUtils.h"

TEST(GameSetting, AHospitalWithoutAMapNeverBecomesCurrent)
{
    EXPECT_EQ(GameSetting::IDHospital(), 1);
    // Reading gives the default 1 without storing it.
    EXPECT_FALSE(Preferences::HasKey("CurrentHosp"));

    // Hospital 7 has no map, so 3 is taken and stored in its place.
    GameSetting::IDHospital(7);
    EXPECT_EQ(GameSetting::IDHospital(), 3);
    EXPECT_EQ(Preferences::GetInt("CurrentHosp"), 3);

    Preferences::DeleteKey("CurrentHosp"); // as after a save came from the server
    // Without the key the unlocked hospital decides, and 7 again becomes 3.
    DataManager::GetDataWorldmap(1).HospitalUnlocked(7);
    EXPECT_EQ(GameSetting::IDHospital(), 3);

    GameSetting::Run = RunKind::EndLess;
    GameSetting::INTEndLess = 2;
    EXPECT_EQ(GameSetting::IDHospital(), 2);
}

TEST(GameSetting, WhoMovesToAHospitalIsThereInEveryKindOfRun)
{
    for (const RunKind run : {RunKind::EndLess, RunKind::EmergencyRush, RunKind::Normal})
    {
        GameSetting::IDHospital(1);
        GameSetting::Run = run;
        GameSetting::IDHospital(4);
        EXPECT_EQ(GameSetting::IDHospital(), 4);
        // The move must reach the endless run's own number too, whatever kind of run it was made
        // in.
        GameSetting::Run = RunKind::EndLess;
        EXPECT_EQ(GameSetting::IDHospital(), 4);
    }
}

TEST(GameSetting, KnowsPlayersWhoUpdatedFromAnOldVersion)
{
    struct Case
    {
        const char *start, *current;
        bool updated;
    };
    // A start with 1.7.0 or older counts, one with 1.7.1 does not. 1.10.0 is later than 1.6
    // because parts are compared as numbers.
    for (const auto& [start, current, updated] :
         {Case{"1.7.0", "1.7.1", true}, {"1.7.1", "1.7.2", false}, {"1.7.0", "", false}, {"1.6", "1.10.0", true}})
    {
        Preferences::SetString("StartVersion", start);
        Preferences::SetString("CurrentVersion", current);
        EXPECT_EQ(GameSetting::CheckUserUpdate(), updated) << start << " " << current;
    }
}

TEST(GameSetting, SeasonsAreCountedByTheServersClock)
{
    TimeUtils::SyncServerTime({2024, 12, 24, 12, 0, 0});
    GameSetting::TimeStartWeather = "12/24/2024 11:00:00";
    GameSetting::TimeEndWeather = "12/25/2024 12:00:00";
    GameSetting::TimeEndUI = "12/31/9999 00:00:00";
    // Without a remote id there is no season, whatever its dates say.
    EXPECT_EQ(GameSetting::GetTimeCountDownRemoteWeather(), -1);

    GameSetting::IDRemote = 1;
    // At noon the start at 11:00 is 3600 seconds past, and the end at noon the next day 86400
    // ahead.
    EXPECT_NEAR(GameSetting::GetTimeStartRemoteWeather(), -3600, 1);
    EXPECT_NEAR(GameSetting::GetTimeCountDownRemoteWeather(), 86400, 1);
    // The year 9999 is more seconds away than an int holds, so the largest int is given.
    EXPECT_EQ(GameSetting::GetTimeCountDownRemoteUi(), std::numeric_limits<int>::max());
    EXPECT_EQ(GameSetting::GetTimeStartRemoteUi(), -1);
}
