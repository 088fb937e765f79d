/*
 * Checks that a new day or month is noticed while the map stays open. The fixture lets the popups
 * of the first visit come and closes them; the tests then move the clock and wait for what the new
 * date brings.
 */
#include "RunningMap.h"
#include "retention/DailyBonusController.h"
#include "retention/DailyRewardManager.h"
#include "seasonal/SSPIntroController.h"
#include "seasonal/SeasonPassManager.h"

namespace
{
constexpr double kDay = 24 * 3600;

// The game stays open on the map, while the computer sleeps.
class OpenOvernight : public RunningMap
{
protected:
    OpenOvernight()
    {
        HireAll();
        SetLevel(20);
        MapChain::Only({MapStep::CanAutoShowDailyBonus, MapStep::CanAutoShowSSPIntro});
        OpenMap();
        CloseAll();
    }
    void CloseAll()
    {
        // A popup may bring the next one, so this goes on until 6 s pass without any.
        while (game.Until([] { return !Interface().IsNoActivePopup(); }, 6))
            Interface().ClearAllPopWindows();
    }
    template <class Popup>
    bool Comes()
    {
        return game.Until([] { return static_cast<bool>(Popup::Instance); }, 6);
    }
};
}

TEST_F(OpenOvernight, TheNewDayComesByItself)
{
    EXPECT_FALSE(Comes<DailyBonusController>());
    Clocks::Step(kDay);
    Play(1);
    EXPECT_TRUE(Comes<DailyBonusController>());
    EXPECT_TRUE(MapButtonController::FindButton(DailyRewardManager::kButton));
}

TEST_F(OpenOvernight, TheNewDayWaitsForWhatThePlayerHasOpened)
{
    MapFeatures::ClickBtnDevice();
    Clocks::Step(kDay);
    // Spends the full 6 s with the player's window open, and the bonus must not come over it.
    EXPECT_FALSE(Comes<DailyBonusController>());
    game.Back();
    EXPECT_TRUE(Comes<DailyBonusController>());
}

TEST_F(OpenOvernight, TheNewMonthBringsItsSeason)
{
    const int before = SeasonPassManager::ID();
    Clocks::Step(30 * kDay);
    ASSERT_TRUE(Comes<DailyBonusController>());
    Play(1);
    // The season's introduction comes after the daily bonus, so that has to be closed first.
    DailyBonusController::Instance->OnClickBtnClose();
    EXPECT_TRUE(Comes<SSPIntroController>());
    EXPECT_NE(SeasonPassManager::ID(), before);
}
