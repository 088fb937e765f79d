/*
 * Checks the daily calendar both through its popup on the running map and by calling the manager
 * directly. The fixture wipes the saved state and leaves only the calendar in the map's chain of
 * popups, so that opening the map is enough to bring it up. Closing the popup is what claims the
 * day, and the tests then read the coins, the saved day and the round. The others move the clock
 * between saving a claim and asking whether the next one is due.
 */
#include "RunningRetention.h"
#include "data/DataDailyBonus.h"
#include "draw/View.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "popups/BubbleRewardController.h"
#include "retention/DailyBonusController.h"
#include "retention/DailyBonusManager.h"
#include "store/IAPRewardController.h"

namespace
{
class Calendar : public RunningRetention
{
protected:
    Calendar()
    {
        MapChain::Only({MapStep::CanAutoShowDailyBonus});
        Saved().DeleteAll();
        // Must follow DeleteAll, which would wipe it again; with 0 here the saved progress is
        // thrown away when the map opens, as the last test shows.
        Saved().KeyDailyBonus(1);
        SetLevel(5);
        GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_dailyBonus = 5;
    }
    static DataDailyBonus& Saved() { return DataManager::GetDataModel().dailyBonus; }

    static constexpr const char* kClose = "UIDailyBonus/both/window/close";
};
}

TEST_F(Calendar, ClosingItClaimsTheDay)
{
    OpenMap();
    Tap(kClose);
    EXPECT_EQ(Coins(), 100);
    EXPECT_EQ(DailyBonusManager::Today(), 2);
    EXPECT_TRUE(DailyBonusController::Instance); // until the coins have landed
    Play(4);
    EXPECT_FALSE(DailyBonusController::Instance);
    EXPECT_TRUE(game.CanTap("btnPlay"));
    EXPECT_FALSE(DailyBonusManager::CanAutoShowPopup());
}

TEST_F(Calendar, OneThatWasLeftOpenOvernightIsThatOfTheEvening)
{
    OpenMap();
    Play(1);
    Pass(kDay);
    Tap(kClose);
    // The evening's popup has to be gone first, or the second wait would find it still there and
    // pass at once.
    ASSERT_TRUE(game.Until([] { return !DailyBonusController::Instance; }, 10));
    EXPECT_EQ(DailyBonusManager::Today(), 2);
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(DailyBonusController::Instance); }, 10));
}

TEST_F(Calendar, SeveralRewardsAreShownAndTheLastDayBeginsTheNextRound)
{
    // With 29 days behind, this claim is the 30th: Today() goes back to 1 and the round goes up
    // from 0 to 1.
    Saved().LastDay(29);
    OpenMap();
    Tap(kClose);
    ASSERT_TRUE(IAPRewardController::Instance);
    EXPECT_EQ(DailyBonusManager::Today(), 1);
    EXPECT_EQ(Saved().RoundLogin(), 1);
    EXPECT_EQ(DailyBonusManager::Rewards(1), DailyBonusManager::Day(1).Rewards_2);
    Tap("UIIAPReward/claim/button");
    Play(5);
    EXPECT_FALSE(DailyBonusController::Instance);
    EXPECT_EQ(DailyBonusManager::Today(), 1); // nothing was claimed twice
}

TEST_F(Calendar, ALaterGiftShowsItsRewardsOnTheScreen)
{
    OpenMap();
    Tap("info");
    EXPECT_LT(std::abs(BubbleRewardController::Instance->Object()->Position().y), View::CanvasSize().y / 200);
}

TEST_F(Calendar, ADayEndsAtMidnight)
{
    SetTime(3, 23, 0);
    DailyBonusManager::SaveDailyBonusState();
    // The claim was saved on 3 June at 23:00. An hour less a minute later nothing is due, yet 30
    // seconds past midnight it is: the date counts, not 24 hours. A clock set back to 2 June
    // brings nothing. The first entry names the tuple type, from which the braced ones after it
    // are built.
    for (const auto& [day, hour, minute, second, due] :
         {std::tuple{3, 23, 59, 0, false}, {4, 0, 0, 30, true}, {9, 12, 0, 0, true}, {2, 12, 0, 0, false}})
    {
        SetTime(day, hour, minute, second);
        EXPECT_EQ(DailyBonusManager::GetTimeDailyBonus(), due) << day << " June " << hour << ":" << minute;
    }
    EXPECT_EQ(DailyBonusManager::Today(), 2); // missed days are not lost
}

// Whose clock was a year ahead.
TEST_F(Calendar, AClockThatWasAheadCostsADayAtMost)
{
    // SetTime only multiplies days, so day 400 of June is 5 July of the next year. Back on the 3rd
    // nothing is due, but the 4th pays without waiting for that far date.
    SetTime(400, 12, 0);
    DailyBonusManager::SaveDailyBonusState();
    SetTime(3, 12, 0);
    EXPECT_FALSE(DailyBonusManager::GetTimeDailyBonus());
    SetTime(4, 12, 0);
    EXPECT_TRUE(DailyBonusManager::GetTimeDailyBonus());
}

TEST_F(Calendar, ForgetsThatOfAnOldVersion)
{
    // Undoes the key that the constructor set. It must happen before the map opens, for the stale
    // day 17 and the unreadable time to be dropped and the count to begin at 1.
    Saved().KeyDailyBonus(0);
    Saved().LastDay(17);
    Saved().NextTime("sometime");
    OpenMap();
    Play(1);
    ASSERT_TRUE(DailyBonusController::Instance);
    EXPECT_EQ(DailyBonusManager::Today(), 1);
}
