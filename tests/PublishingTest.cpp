/*
 * Lets a Publisher play one round with a new player against a server started for the test, and
 * demands that nothing but Info is logged meanwhile.
 */
#include "Wardvale.h"
#include "core/Log.h"
#include "data/DataManager.h"
#include "life/Publisher.h"
#include "net/NetworkLink.h"
#include "storage/Files.h"
#include "tutorial/TutorialManage.h"

#include <gmock/gmock.h>

// A day of what `levels --life published` plays for a year.
TEST(Publishing, GoesOnWhileSomebodyLooksAtWhatIsExchanged)
{
    constexpr int kLevel = 60, kSeasonWeekWardrobeAndBook = 4;
    TestGame::game = Wardvale();
    const RealServer gameServer;
    // The 1 replaces a value from outside, so the variable names this server in any case.
    setenv("WARDVALE_SERVER", gameServer.address.c_str(), 1);
    std::vector<std::string> faults;
    Log::Listen([&](LogLevel level, const std::string& line)
                { level == LogLevel::Info ? void() : faults.push_back(line); });
    TestGame game;
    NetworkLink::SetByHand(true);
    DataManager::GetDataWorldmap(1).Level(kLevel);
    Publisher publisher(Files::DataFolder() / "published", 1);
    Newcomer player(game, {});
    player.Start();
    TutorialManage::isOff = true;
    EXPECT_EQ(publisher.ShowRound(game, player), kSeasonWeekWardrobeAndBook);
    EXPECT_THAT(faults, testing::IsEmpty());
    // The listener holds a reference to faults, which ends with this test.
    Log::Listen({});
}
