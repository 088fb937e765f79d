#include "Wardvale.h"
#include "core/Log.h"
#include "life/Life.h"

// The beginning of what `levels --life` plays to its end, by taps, with the phone's key, adverts and kills.
TEST(WholeLife, LeadsThroughTheFirstHospitalIntoTheSecond)
{
    TestGame::game = Wardvale();
    Log::PrintFrom(LogLevel::Warning);
    const Habits habits{.usesBack = true, .watchesAdverts = true, .isHasty = true};
    Life life({.habits = habits, .lastLevel = 41, .killedWithin = 2400});
    EXPECT_TRUE(life.Play()) << life.Record().Faults() << "The save is in " << life.Save();
}
