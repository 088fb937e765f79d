/*
 * Checks the row of surprises that a player takes from one popup: the first for nothing, the
 * others for an advert each, up to a daily limit. Most tests open the popup from its button on the
 * map, take rewards with a shared helper, and compare the manager's count with what was paid. One
 * moves the clock over midnight with the map open, and the last only compares sizes in the
 * configuration tables.
 */
#include "RunningRetention.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableRewardConfig.h"
#include "net/NetworkLink.h"
#include "retention/DailyRewardController.h"
#include "retention/DailyRewardManager.h"
#include "services/MaxController.h"
#include "store/IAPRewardController.h"

namespace
{
class Surprises : public RunningRetention
{
protected:
    Surprises()
    {
        SetLevel(7);
        NetworkLink::SetByHand(true);
        MaxController::Instance->DoInit();
    }
    // One whole turn: it leaves the reward popup closed, so that the watch button can be reached
    // again by the next call. The waits end on their own after 20 and 10, and their results are
    // not checked here; a turn that failed shows in the counts that the tests compare afterwards.
    void Take()
    {
        Tap(kWatch);
        game.Until([] { return static_cast<bool>(IAPRewardController::Instance); }, 20);
        Tap("UIIAPReward/claim/button");
        game.Until([] { return !IAPRewardController::Instance; }, 10);
    }

    static constexpr const char* kWatch = "UIDailyReward/window/watch";
};
}

TEST_F(Surprises, TheFirstIsFreeAndTheOthersCostAnAdvertEach)
{
    OpenMap();
    Tap("btnDailyReward");
    Take();
    EXPECT_EQ(Coins(), 100); // the very first one is the same for all
    std::vector<int> rows;
    // Starts at 1 because the free one is already taken. The first turn therefore raises the count
    // to 2 and reads the row saved under "daily_reward_id2".
    for (int taken = 1; taken < DailyRewardManager::MaxTimes(); ++taken)
    {
        Take();
        EXPECT_EQ(DailyRewardManager::CurrentTimes(), taken + 1);
        rows.push_back(DataManager::GetDataModel().common.GetInt("daily_reward_id" + std::to_string(taken + 1)));
    }
    // A set drops duplicates, so the sizes agree only if no row was drawn twice.
    EXPECT_EQ(std::set<int>(rows.begin(), rows.end()).size(), rows.size());
    EXPECT_FALSE(DailyRewardController::Instance->btnWatch->Interactable());
}

TEST_F(Surprises, OneTapShowsOneAdvert)
{
    // SaveData counts one as taken, which uses up the free one; the next tap therefore leads to an
    // advert.
    DailyRewardManager::ResetData();
    DailyRewardManager::SaveData();
    OpenMap();
    Tap("btnDailyReward");
    Tap(kWatch);
    // Calls the handler directly, as a second tap would, without asking whether the button can
    // still be tapped. One close must then be enough to get back, and an advert closed early
    // leaves the count at 1.
    DailyRewardController::Instance->OnClickBtnWatch(); // before the advert covers the button
    Tap("AdvertPanel/panel/close");
    Play(1);
    EXPECT_EQ(DailyRewardManager::CurrentTimes(), 1); // it wasn't watched
    Take();
    EXPECT_EQ(DailyRewardManager::CurrentTimes(), 2);
}

TEST_F(Surprises, TheirDayEndsAtMidnightAndTheNextOneBeginsOnTheOpenMap)
{
    SetTime(3, 12, 0);
    OpenMap();
    EXPECT_TRUE(game.Until([this] { return game.CanTap("btnDailyReward"); }, 5));
    DailyRewardManager::SaveData();
    SetTime(4, 0, 0, 30);
    // Both waits are needed: the button first goes away when the day ends and then returns for the
    // new one. The second alone could be met by the old button.
    EXPECT_TRUE(game.Until([this] { return !game.CanTap("btnDailyReward"); }, 2));
    EXPECT_TRUE(game.Until([this] { return game.CanTap("btnDailyReward"); }, 5));
    EXPECT_EQ(DailyRewardManager::CurrentTimes(), 0);
}

TEST_F(Surprises, TheTableHasARowForEachAdvertOfADay)
{
    // The table must hold three rows more than the larger of the two limits; with limits of 4 and
    // 6, that is at least 9.
    const int rows = static_cast<int>(GameConfigManager::Instance->tableRewardConfig.AdsMap.size());
    const int adverts = std::max(GameConfigManager::Instance->tableGameConfig.LimitAdsMap,
                                 GameConfigManager::Instance->tableConfigBoxReward.AdsMap.Num);
    EXPECT_GE(rows, 3 + adverts);
}
