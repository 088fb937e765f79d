#include "Wardvale.h"
#include "core/Log.h"
#include "life/Life.h"

// The beginning of what `levels --life` plays to its end, by taps, with the phone's key, adverts and kills.
TEST(WholeLife, LeadsThroughTheFirstHospitalIntoTheSecond)
{
    TestGame::game = Wardvale();
    Log::PrintFrom(LogLevel::Warning);
    Habits habits{.plays = kCasual, .usesBack = true, .watchesAdverts = true, .isHasty = true};
    habits.plays.takesHelp = 1;
    Life life({.habits = habits, .lastLevel = 41, .isKilled = true});
    EXPECT_TRUE(life.Play()) << life.Record().Faults() << "The save is in " << life.Save();
}
