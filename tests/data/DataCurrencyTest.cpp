/*
 * Pins down how balances, boosters and unlimited times change, above all at their limits. The
 * tests work on objects shared through DataManager and on the booster table, and set the clock by
 * hand where times matter, so that the expected dates are exact.
 */
#include "core/Clocks.h"
#include "data/Boosters.h"
#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameRewardItem.h"
#include "foundation/TYPE_ECONOMY.h"

TEST(DataCurrency, BalancesStayBetweenNothingAndTheLargestNumber)
{
    DataCurrency& currency = DataManager::m_DataCurrency();
    currency.AddGem(10, TYPE_ECONOMY::EARN, "", "", false);
    // 10 less 25 stops at 0 instead of -15.
    currency.MinusGem(25, "", "", false);
    EXPECT_EQ(currency.CurrentGem(), 0);
    currency.SetGem(std::numeric_limits<int>::max(), TYPE_ECONOMY::FORCESET, "", "", false);
    // One more would overflow an int; the balance stays at the largest instead.
    currency.AddGem(1, TYPE_ECONOMY::EARN, "", "", false);
    EXPECT_EQ(currency.CurrentGem(), std::numeric_limits<int>::max());

    DataWorldmap& worldmap = DataManager::GetDataWorldmap(1); // its purse has no floor
    worldmap.SetCoin(200, false);
    worldmap.MinusCoin(500, false);
    EXPECT_EQ(worldmap.CurrentCoin(), -300);
}

TEST(DataCurrency, ANewPlayersBoostersStandInTheTable)
{
    DataCurrency& currency = DataManager::m_DataCurrency();
    EXPECT_EQ(currency.GetBoost(BOOST_TYPE::Rocket), 0);
    // Asking must not store the 0, or the number from the table would no longer be taken over
    // below.
    EXPECT_FALSE(currency.HasKey("Boost_Rocket")); // so far there is no table

    ConnectDB::dictBooster[6].Unlock = 3;
    EXPECT_EQ(currency.GetBoost(BOOST_TYPE::Rocket), 3);
    // The 3 was kept when it was first read, so a later change of the table doesn't reach this
    // player.
    ConnectDB::dictBooster[6].Unlock = 9;
    EXPECT_EQ(currency.GetBoost(BOOST_TYPE::Rocket), 3);

    // The number just past the last booster: adding to it changes nothing, and its name is empty.
    const auto none = static_cast<BOOST_TYPE>(Boosters::All().size());
    currency.AddBoost(none, "", "", TYPE_ECONOMY::EARN, 1, true);
    EXPECT_EQ(currency.GetBoost(none), 0);
    EXPECT_EQ(currency.GetBoostName(none), "");
}

TEST(DataCurrency, MoreUnlimitedTimeExtendsWhatIsLeft)
{
    Clocks::SetByHand(1'767'225'600); // 2026/01/01 00:00:00
    DataCurrency& currency = DataManager::m_DataCurrency();
    struct Case
    {
        const char *before, *after;
    };
    // The 600 seconds count from the old end or from now, whichever is later: 01:00 becomes 01:10,
    // while an end of the day before gives 00:10. Text that is no date stays as it is.
    for (const auto& [before, after] : {Case{"", "2026/01/01 00:10:00"},
                                        {"2026/01/01 01:00:00", "2026/01/01 01:10:00"},
                                        {"2025/12/31 23:00:00", "2026/01/01 00:10:00"},
                                        {"soon", "soon"}})
    {
        currency.Boost_Freeze_Infi(before);
        currency.AddBoostInfi(REWARD_TYPE::FREEZE_INFI, "", "", TYPE_ECONOMY::EARN, 600, true);
        EXPECT_EQ(currency.Boost_Freeze_Infi(), after) << before;
    }
    // Setting counts from now whatever stood there, so 0 seconds replace even "soon" with the
    // present moment.
    currency.SetBoostInfi(REWARD_TYPE::FREEZE_INFI, "", "", 0, true);
    EXPECT_EQ(currency.Boost_Freeze_Infi(), "2026/01/01 00:00:00");
}

TEST(DataCurrency, UnlimitedTimeThatBeganOnAWrongClockIsNoLonger)
{
    constexpr double kYear = 365 * 86'400, kNow = 1'767'225'600; // 2026/01/01 00:00:00
    // With the clock a year ahead, the end falls in 2027. Once the clock is right again, the check
    // for a new day leaves ten minutes from now instead of a year.
    Clocks::SetByHand(kNow + kYear);
    DataCurrency& currency = DataManager::m_DataCurrency();
    currency.AddBoostInfi(REWARD_TYPE::ROCKET_INFI, "", "", TYPE_ECONOMY::EARN, 600, true);
    Clocks::SetByHand(kNow);
    DataManager::CheckResetNewDay();
    EXPECT_EQ(currency.Boost_Rocket_Infi(), "2026/01/01 00:10:00");
}
