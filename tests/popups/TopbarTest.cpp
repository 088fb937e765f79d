/*
 * Drives the top bar through its manager and reads back which groups, texts and buttons the view
 * shows. ShowTopbarMap has to come first, since the manager has no view until then and View()
 * would follow an empty reference. Popups put their own selection on top with ShowTopbarCustom and
 * take it back with UpdateTopBarState, both keyed by the popup's object. The later tests change
 * balances, hearts and stars through the data classes and expect the view to follow.
 */
#include "popups/TopbarManager.h"

#include "RunningGame.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "levelflow/LostHeartController.h"
#include "scene/Scenes.h"

namespace
{
class Topbar : public RunningGame
{
protected:
    static TopbarManager& Manager() { return *TopbarManager::Instance; }
    static TopbarMapController& View() { return *Manager().topbarMapController; }

    // The groups that are shown, by their first letters.
    static std::string Shown()
    {
        const TopbarMapController& view = View();
        std::string shown;
        // The letters are added in this fixed order, so an expected string such as "cg" doesn't
        // depend on which group was switched on first.
        for (const auto& [letter, group] : {std::pair{'h', view.groupHeart},
                                            {'c', view.groupCoin},
                                            {'g', view.groupGem},
                                            {'u', view.groupUsd},
                                            {'d', view.groupCard},
                                            {'k', view.groupKey},
                                            {'s', view.groupStars}})
            if (group->Active())
                shown += letter;
        return shown;
    }
};
}

TEST_F(Topbar, DoesNothingBeforeTheFirstMap)
{
    const auto popup = GameObject::Create("popup");
    // No map has been shown yet: these calls have to return without touching a view, and without
    // recording a state that would turn up later.
    Manager().ShowTopbarCustom(popup, {.showGem = true}, true);
    Manager().UpdateTopBarState(popup);
    Manager().HideTopbarMapDefault();
    Manager().UpdateCoinGameWin();
    EXPECT_FALSE(Manager().topbarMapController);
    EXPECT_TRUE(Manager().topbarStates.empty());
}

TEST_F(Topbar, ShowsAgainWhatStoodBelowAPopup)
{
    const auto lower = GameObject::Create("lower"), upper = GameObject::Create("upper");
    Manager().ShowTopbarMap(1);
    // The map's own selection is everything except the "u" group.
    EXPECT_EQ(Shown(), "hcgdks");
    Manager().ShowTopbarCustom(lower, {.showGem = true, .showCoin = true}, true);
    Manager().ShowTopbarCustom(upper, {.showGem = true, .blockClick = false}, true);
    EXPECT_EQ(Shown(), "g");
    // There is no popup to key this selection by, so it must not be recorded: when upper closes,
    // the bar returns to lower's "cg" and not to "u".
    Manager().ShowTopbarCustom({}, {.showUsd = true}, true); // not for good
    Manager().UpdateTopBarState(upper);
    EXPECT_EQ(Shown(), "cg");
    // The state of upper is already gone, and a second call must not take lower's with it.
    Manager().UpdateTopBarState(upper); // hidden twice
    EXPECT_EQ(Shown(), "cg");
    Manager().UpdateTopBarState(lower);
    EXPECT_EQ(Shown(), "hcgdks");

    Manager().ShowTopbarCustom(lower, {.showCoin = true}, true);
    Scenes::Open("gallery-pause");
    Play(0.1);
    // The popup lower was never hidden, so it is the change of scene that has to drop its state.
    EXPECT_TRUE(Manager().topbarStates.empty());
}

TEST_F(Topbar, BelongsToTheOpenPopupWhenALowerOneClosesFirst)
{
    const auto lower = GameObject::Create("lower"), upper = GameObject::Create("upper");
    Manager().ShowTopbarMap(1);
    Manager().ShowTopbarCustom(lower, {.showCoin = true}, true);
    Manager().ShowTopbarCustom(upper, {.showGem = true}, true);
    // Removes a state from below the top one. The bar keeps showing upper's gems, and when upper
    // closes it goes back to the map's selection, not to the coins of a popup that is gone.
    Manager().UpdateTopBarState(lower);
    EXPECT_EQ(Shown(), "g");
    Manager().UpdateTopBarState(upper);
    EXPECT_EQ(Shown(), "hcgdks");
}

TEST_F(Topbar, StaysAwayFromASmallGameWhosePopupCloses)
{
    Manager().ShowTopbarMap(1);
    GameSetting::STATE_GAME = StateGame::MINIGAME;
    const auto popup = GameObject::Create("popup");
    Manager().ShowTopbarCustom(popup, {.showGem = true}, true);
    Manager().UpdateTopBarState(popup);
    // Closing the last popup would normally bring the map's bar back. In a small game it has to
    // remain at scale zero, which keeps it out of sight.
    EXPECT_EQ(View().Object()->Scale(), Vec2());
}

TEST_F(Topbar, FollowsAPopupThatOpensAnotherAsItCloses)
{
    Manager().ShowTopbarMap(1);
    DataManager::m_DataCurrency().CurrentHeart(1);
    // The fourth argument runs as the first popup closes and opens a second one, which has no such
    // callback. Each pass of the loop therefore meets one popup and closes it, and exactly one
    // state may be recorded each time: the old one must be gone and the new one kept.
    UIController::InitUILostHeart({}, {}, {}, [] { UIController::InitUILostHeart(); });
    for (int i = 0; i < 2; ++i)
    {
        Play(1);
        EXPECT_EQ(Manager().topbarStates.size(), 1U);
        EXPECT_EQ(Shown(), "hcg");
        LostHeartController::Instance->OnHide(true);
    }
    Play(1);
    EXPECT_EQ(Manager().topbarStates.size(), 0U);
    EXPECT_EQ(Shown(), "hcgdks");
}

TEST_F(Topbar, CountsToNewBalances)
{
    Manager().ShowTopbarMap(1);
    DataManager::GetDataWorldmap(1).SetCoin(1000, true);
    Play(0.2);
    const int between = std::stoi(View().txtCoin->Text());
    EXPECT_GT(between, 0);
    EXPECT_LT(between, 1000);
    // The new balance comes while the text is still counting up to 1000. It has to turn round and
    // end at 10, without the older count writing over it.
    DataManager::GetDataWorldmap(1).SetCoin(10, true);
    Play(0.6);
    EXPECT_EQ(View().txtCoin->Text(), "10");
}

TEST_F(Topbar, ShowsLivesOrTheirUnlimitedTime)
{
    const auto text = [] { return View().txtHeart->Text(); };
    // Fixes the maximum, so that the texts below can be foretold: five of five reads "Full", one
    // fewer "4/5".
    GameConfigManager::Instance->tableGameConfig.MaxHeart = 5;
    Manager().ShowTopbarMap(1);
    EXPECT_EQ(text(), "Full");
    EXPECT_FALSE(View().btnHeart->Interactable());
    HeartController::MinusHeart(true);
    EXPECT_EQ(text(), "4/5");
    EXPECT_TRUE(View().btnHeart->Interactable());

    HeartController::AddTimeSecondsInfinity(60, true);
    // Unlimited time takes the place of the count, and the button is off as it is with full
    // hearts.
    EXPECT_EQ(text(), "59s");
    EXPECT_FALSE(View().btnHeart->Interactable());
    // Outlasts the 60 seconds; the count underneath was kept and comes back unchanged.
    Play(61);
    EXPECT_EQ(text(), "4/5");

    Clocks::Step(GameConfigManager::Instance->tableGameConfig.RestoreTime);
    // With the bar hidden before the game runs on, the fifth heart has to be given back without
    // the bar being on show.
    Manager().HideTopbarMap(); // in a level
    Play(1.1);
    EXPECT_EQ(HeartController::GetCurrentHeart(), 5);
}

TEST_F(Topbar, LeadsNowhereFromAPopupThatBlocksIt)
{
    Manager().ShowTopbarMap(1);
    DataManager::m_DataCurrency().CurrentHeart(1);
    const auto lower = GameObject::Create("lower"), upper = GameObject::Create("upper");
    // This popup allows clicks, while upper leaves blockClick out and gets the default, which
    // blocks them.
    Manager().ShowTopbarCustom(lower, {.showGem = true, .showCoin = true, .blockClick = false}, true);
    Manager().ShowTopbarCustom(upper, {.showGem = true, .showCoin = true, .showHeart = true}, true);
    // Gives updates that run with the game time to switch a button on again by mistake.
    Play(2);
    for (const auto& button : {View().btnHeart, View().btnCoin, View().btnGem})
        EXPECT_FALSE(button->Interactable()) << button->Object()->Name();
    EXPECT_FALSE(View().imgPlusHeart->Object()->Active());
    Manager().UpdateTopBarState(upper);
    EXPECT_TRUE(View().btnGem->Interactable());
}

TEST_F(Topbar, FillsTheStarsOneRewardAfterTheOther)
{
    StarDecor rewards;
    rewards.Star1 = rewards.Star2 = rewards.Star3 = 10;
    ConnectDB::dictStarDecor = {{1, rewards}};
    Manager().ShowTopbarMap(1);
    DataHospital& hospital = DataManager::GetDataHospital(1);
    const auto shown = [&](int stars, int rewarded)
    {
        hospital.TotalStars(stars);
        hospital.CompleteStar1(rewarded >= 1);
        hospital.CompleteStar2(rewarded >= 2);
        // The fills are read without a frame in between, so this call has to set them at once.
        View().UpdateStars(false);
        std::vector<float> parts;
        for (const auto& star : View().imgStar)
            parts.push_back(star->Fill());
        parts.push_back(View().progressBarStars->Value());
        return parts;
    };
    using Parts = std::vector<float>;
    EXPECT_EQ(shown(0, 0), (Parts{0, 0, 0, 0}));
    EXPECT_EQ(shown(1, 0), (Parts{0.25f, 0, 0, 0.22f})); // even one star is seen
    EXPECT_EQ(shown(10, 0), (Parts{1, 0, 0, 1}));
    // The first reward used up 10 stars, which leaves 5 of 10 for the second, so its star is half
    // full. The bar stands at 0.22 for one star and at 1 for ten; five stars give 0.22 + 0.78 * (5
    // - 1) / (10 - 1), about 0.567.
    EXPECT_EQ(shown(15, 1), (Parts{1, 0.5f, 0, 0.22f + 0.78f * 4 / 9}));
    EXPECT_EQ(shown(30, 2), (Parts{1, 1, 1, 1}));
}

TEST_F(Topbar, TellsAboutKeysUntilTheNextTouch)
{
    Manager().ShowTopbarMap(1);
    Play(0.1);
    game.Tap("keys");
    Play(0.5);
    EXPECT_TRUE(View().animInfoKeyCard->Object()->Active());
    game.Tap("keys"); // closes it, and doesn't open it again
    Play(0.1);
    EXPECT_FALSE(View().animInfoKeyCard->Object()->Active());
    Play(0.3);
    // The cards open the same panel as the keys, and the touch that closed it must not keep it
    // shut for good.
    game.Tap("cards");
    EXPECT_TRUE(View().animInfoKeyCard->Object()->Active());
}
