#include "data/HeartController.h"

#include "../popups/RunningGame.h"
#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableGameConfig.h"
#include "text/DateTime.h"

namespace
{
class Hearts : public RunningGame
{
protected:
    Hearts()
    {
        TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
        config.MaxHeart = 5;
        config.RestoreTime = 1800;
        Clocks::SetByHand(TestGame::kStart, -8 * 3600); // where the local clock would give lives away
    }

    static void Have(int hearts) { DataManager::m_DataCurrency().CurrentHeart(hearts); }
    static void Store(const char* key, const std::string& text) { DataManager::m_DataCurrency().SetString(key, text); }
};
}

TEST_F(Hearts, ComeBackAfterTheirTime)
{
    struct
    {
        int before;
        double away;
        int after;
        bool goesOn;
    } const cases[] = {
        {1, 1799, 1, true}, {1, 4000, 3, true}, {1, 7200, 5, false}, {4, 1e9, 5, false}, {7, 1800, 7, false},
    };
    for (const auto& [before, away, after, goesOn] : cases)
    {
        HeartController::DeleteKeyCountTime();
        Have(before);
        HeartController::SetTimeHeart();
        const std::string start = HeartController::GetTimeHeart();
        Clocks::Step(away);
        HeartController::RestoreHearts();
        EXPECT_EQ(HeartController::GetCurrentHeart(), after) << before << " after " << away;
        EXPECT_EQ(HeartController::CheckHasTimeHeart(), goesOn);
        const std::string now = DateTime::UtcNow().Text();
        EXPECT_TRUE(!goesOn || HeartController::GetTimeHeart() == (after == before ? start : now));
    }
}

TEST_F(Hearts, ComeBackThoughTheClockWasAheadWhenOneWasLost)
{
    Have(0);
    Store(HeartController::KeyTimeHeart, DateTime::LocalNow().AddSeconds(1e8).Text());
    HeartController::RestoreHearts();
    Clocks::Step(1801);
    HeartController::RestoreHearts();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 1);
}

TEST_F(Hearts, ComeBackThoughNoneWasOnItsWay)
{
    Have(0);
    HeartController::RestoreHearts(); // of a save that lacks the time
    Clocks::Step(1801);
    HeartController::RestoreHearts();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 1);

    Have(5);
    HeartController::RestoreHearts();
    GameConfigManager::Instance->tableGameConfig.MaxHeart = 8; // as the gold pass does
    HeartController::RestoreHearts();
    Clocks::Step(1801);
    HeartController::RestoreHearts();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 6);
}

TEST_F(Hearts, AreUnlimitedNoLongerThanTheyWereMeantToBe)
{
    constexpr double kMonth = 30 * 86'400;
    HeartController::AddTimeSecondsInfinity(1800, false);
    Clocks::Step(600);
    Clocks::SetUtc(Clocks::Utc() - kMonth);
    EXPECT_LE(HeartController::GetTotalTimeRemainInfinity(), 1800);
    HeartController::AddTimeSecondsInfinity(60, false);
    EXPECT_NEAR(HeartController::GetTotalTimeRemainInfinity(), 1860, 1);
    Clocks::Step(1900);
    EXPECT_FALSE(HeartController::CheckHasTimeInfinity());
}

TEST_F(Hearts, StayUnlimitedInAnotherTimeZoneAndOnAClockThatBeginsIn1970)
{
    constexpr int kHour = 3600;
    const double now = Clocks::Utc();
    HeartController::AddTimeSecondsInfinity(6 * kHour, false);
    Clocks::SetByHand(now, 8 * kHour); // a flight east
    EXPECT_NEAR(HeartController::GetTotalTimeRemainInfinity(), 6 * kHour, 1);
    Clocks::SetUtc(0); // the battery was empty
    DataManager::CheckResetNewDay();
    EXPECT_TRUE(HeartController::CheckHasTimeInfinity());
    Clocks::SetUtc(now + kHour);
    EXPECT_NEAR(HeartController::GetTotalTimeRemainInfinity(), 5 * kHour, 1);
}

// Which had a local time in their place.
TEST_F(Hearts, StayUnlimitedInASaveOfAnEarlierVersion)
{
    constexpr int kHour = 3600;
    for (const int zone : {-8, 0, 9})
    {
        Clocks::SetByHand(TestGame::kStart, zone * kHour);
        DataManager::m_DataCurrency().DeleteAll();
        Store(HeartController::KeyTimeInfinity, DateTime::LocalNow().AddSeconds(kHour).Text());
        EXPECT_NEAR(HeartController::GetTotalTimeRemainInfinity(), kHour, 1) << zone;
    }
}

TEST_F(Hearts, ComeBackNoLaterInASaveOfAnEarlierVersion)
{
    struct
    {
        int zone;
        bool isUtc; // as only the last version had it
        int after;
    } const cases[] = {{-8, false, 5}, {0, false, 2}, {9, false, 2}, {-8, true, 2}, {9, true, 5}};
    for (const auto& [zone, isUtc, after] : cases)
    {
        Clocks::SetByHand(TestGame::kStart, zone * 3600);
        DataManager::m_DataCurrency().DeleteAll();
        Have(0);
        const DateTime now = isUtc ? DateTime::UtcNow() : DateTime::LocalNow();
        Store(HeartController::KeyTimeHeart, now.AddSeconds(-3600).Text());
        HeartController::RestoreHearts();
        EXPECT_EQ(HeartController::GetCurrentHeart(), after) << zone << isUtc;
    }
}

TEST_F(Hearts, AreNeverLostByAGift)
{
    for (const auto& [before, gift, after] : {std::array{4, 3, 5}, {7, 1, 7}, {0, 2147483647, 5}})
    {
        Have(before);
        HeartController::AddHeart(gift, true);
        EXPECT_EQ(HeartController::GetCurrentHeart(), after);
    }
}

TEST_F(Hearts, AreNotTakenWhileUnlimited)
{
    Have(2);
    HeartController::AddTimeSecondsInfinity(3600, true);
    HeartController::MinusHeart(true);
    EXPECT_EQ(HeartController::GetCurrentHeart(), 2);
    EXPECT_FALSE(HeartController::CheckHasTimeHeart());

    Clocks::Step(3599.5);
    HeartController::MinusHeart(true);
    EXPECT_EQ(HeartController::GetCurrentHeart(), 1);
    EXPECT_TRUE(HeartController::CheckHasTimeHeart());
}

TEST_F(Hearts, UnlimitedTimesAddUp)
{
    HeartController::AddTimeSecondsInfinity(3600, false);
    HeartController::TimeSecondsInfinityBackup(60);
    HeartController::StartInfinityBackup();
    HeartController::StartInfinityBackup(); // is used up
    EXPECT_NEAR(HeartController::GetTotalTimeRemainInfinity(), 3660, 1);
    Clocks::Step(7200);
    HeartController::AddTimeSecondsInfinity(100, false);
    EXPECT_NEAR(HeartController::GetTotalTimeRemainInfinity(), 100, 1);
    HeartController::SetTimeInfinity(10);
    EXPECT_NEAR(HeartController::GetTotalTimeRemainInfinity(), 10, 1);
}

TEST_F(Hearts, TextsThatAreNoTimesAreLongAgo)
{
    Clocks::SetByHand(TestGame::kStart, 9 * 3600); // which is later than any date can tell
    Have(1);
    Store(HeartController::KeyTimeHeart, "soon");
    Store(HeartController::KeyTimeInfinity, "for ever");
    HeartController::RestoreHearts();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 5);
    EXPECT_EQ(HeartController::GetTotalTimeRemainInfinity(), 0);
}
