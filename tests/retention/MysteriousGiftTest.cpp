/*
 * Checks when a gift is offered and how its popup holds up the rest of the map. One test asks the
 * manager alone, going through the occasions and their daily limits. The other two open the map
 * with the gift in front of the step that shows the hand on the play button, and either close the
 * gift or watch its advert. Whether that step was reached is read from canShowHand, and the
 * outcome from two counters in the common data.
 */
#include "retention/MysteriousGift.h"
#include "foundation/GameConfigManager.h"
#include "map/RunningMap.h"
#include "net/Http.h"
#include "net/NetworkLink.h"
#include "popups/UIController.h"
#include "retention/MysteriousGiftController.h"
#include "services/MaxController.h"
#include "store/IAPRewardController.h"

namespace
{
using Occasion = MysteriousGift::Occasion;

class Mystery : public RunningMap
{
protected:
    Mystery()
    {
        // The hand step comes along as a marker: it can run only once the gift has let the chain
        // go on.
        MapChain::Only({MapStep::CanAutoShowMysteriousGift, MapStep::CanShowHandButtonPlay});
        SetLevel(20);
        HireAll();
    }
    static int Count(DataKey::Key key) { return DataManager::GetDataModel().common.GetInt(key); }
};
}

TEST_F(Mystery, EachOccasionIsOfferedInItsTurnAndLimited)
{
    // Both streaks are long enough from the start, so the order of the loop below is that in which
    // the manager picks among occasions that are all open.
    GameSetting::streakWinMysteriousGift = 10;
    GameSetting::streakLoseMysteriousGift = 2;
    for (const Occasion occasion : {Occasion::OpenGame, Occasion::Win, Occasion::Lose})
    {
        ASSERT_TRUE(MysteriousGift::CanAutoShowPopup());
        EXPECT_EQ(MysteriousGift::occasion, occasion);
        MysteriousGift::Take();
    }
    EXPECT_FALSE(MysteriousGift::CanAutoShowPopup());

    // Taking the gift used up the first streak, so it is set anew. This is the second gift for
    // winning and the last of the day; a third streak is refused until ResetData.
    GameSetting::streakWinMysteriousGift = 10;
    EXPECT_TRUE(MysteriousGift::CanAutoShowPopup());
    MysteriousGift::Take();
    GameSetting::streakWinMysteriousGift = 10;
    EXPECT_FALSE(MysteriousGift::CanAutoShowPopup()); // two a day
    MysteriousGift::ResetData();
    EXPECT_TRUE(MysteriousGift::CanAutoShowPopup());
    // The reset makes room for gifts for winning again but leaves this count as it was.
    EXPECT_EQ(Count("mysterious_opengame_count"), 1);
}

TEST_F(Mystery, TheMapGoesOnAfterTheGiftOrWithoutIt)
{
    GameSetting::Open_Ads_AutoShow_MySyster = 1;
    OpenMap();
    ASSERT_TRUE(MysteriousGiftController::Instance);
    Play(1);
    EXPECT_FALSE(MapButtonController::canShowHand);
    game.Tap("UIMysteriousGift/window/close");
    EXPECT_TRUE(MapButtonController::canShowHand);
    // Closing counts as a gift that was shown, not as one that was taken. The advert test below
    // expects the same two counters the other way round.
    EXPECT_EQ(Count("mysterious_showbubble_opengame_count"), 1);
    EXPECT_EQ(Count("mysterious_opengame_count"), 0);
}

TEST_F(Mystery, AWatchedAdvertPaysOnceAndTheMapGoesOnAfterTheReward)
{
    NetworkLink::SetByHand(true);
    // A fixed answer stands ready before the adverts start up, so the test doesn't depend on a
    // real server.
    Http::AnswerWith([](const HttpRequest&) { return HttpAnswer{.code = 200, .text = "<h1>Example Domain</h1>"}; });
    MaxController::Instance->DoInit();
    GameSetting::Open_Ads_AutoShow_MySyster = 1;
    OpenMap();
    Play(3);
    game.Tap("UIMysteriousGift/window/watch");
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(IAPRewardController::Instance); }, 15));
    // The gift's popup is gone by now, but the reward still covers the map, so the chain has to
    // wait for that one too.
    EXPECT_FALSE(MysteriousGiftController::Instance);
    EXPECT_FALSE(MapButtonController::canShowHand);
    ASSERT_TRUE(game.Until([this] { return game.CanTap("UIIAPReward/claim"); }, 10));
    game.Tap("UIIAPReward/claim");
    Play(6);
    EXPECT_TRUE(MapButtonController::canShowHand);
    EXPECT_EQ(Count("mysterious_opengame_count"), 1);
    EXPECT_EQ(Count("mysterious_showbubble_opengame_count"), 0);
}
