/*
 * Checks when adverts come between a level and the map. Arrive starts the game anew and sets the
 * level, a level is begun and its end window opened by hand, and BringsAdvert then taps the way on
 * and watches for the panel. Losing level 20 brings none, but winning it does, and the map then
 * offers a way to be rid of them.
 */
#include "data/DataManager.h"
#include "data/GameData.h"
#include "levelflow/GameLoseController.h"
#include "levelflow/GameWinController.h"
#include "map/MapButtonController.h"
#include "net/Http.h"
#include "popups/EffectController.h"
#include "services/AdvertPanel.h"
#include "settings/RateController.h"
#include "startup/FromTheStart.h"

namespace
{
// Online, with what comes with the game and no game server.
class FirstAdverts : public FromTheStart
{
protected:
    FirstAdverts()
    {
        // The base class has switched the network off by now, so this has to come after it. Each
        // request then gets a web page with code 200, which holds neither tables nor settings.
        NetworkLink::SetByHand(true);
        Http::AnswerWith([](const HttpRequest&) { return HttpAnswer{.code = 200, .text = "<h1>Example Domain</h1>"}; });
    }

    void Arrive(int level)
    {
        ASSERT_TRUE(ReachesMap());
        DataManager::GetDataWorldmap(1).Level(level);
        RateController::Time("OK"); // it was asked for on the way to that level
        for (int doctor = 1; doctor <= 5; ++doctor)
            for (const int gender : {0, 1, 0})
                GameData::SetDataDoctor(doctor, gender);
    }
    // Whether an advert comes on the way from there to the map.
    bool BringsAdvert(const std::string& next)
    {
        // A missing button is reported but doesn't end the test. False means that no panel
        // appeared within three seconds of the tap.
        EXPECT_TRUE(game.Until([&] { return game.CanTap(next); }, 20)) << next;
        game.Tap(next);
        return game.Until([] { return static_cast<bool>(AdvertPanel::Instance); }, 3);
    }
};
}

TEST_F(FirstAdverts, ComeOnceLevel20IsWonAndWithThemTheWayToGetRidOfThem)
{
    Arrive(20);
    ASSERT_TRUE(BeginsLevel());
    UIController::InitUIGameLose();
    EXPECT_FALSE(BringsAdvert("UIGameLose/window/again"));

    Arrive(20);
    EXPECT_FALSE(MapButtonController::FindButton("btnNoAds"));
    ASSERT_TRUE(BeginsLevel());
    UIController::InitUIGameWin();
    ASSERT_TRUE(BringsAdvert("UIGameWin/window/buttons/next"));
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
    // The number of children is taken once, when the lambda is made. More than that later means
    // that something is flying.
    const auto flies = [resting = EffectController::Instance->Object()->ChildCount()]
    { return EffectController::Instance->Object()->ChildCount() > resting; };
    // The map is open already but the panel still covers it, so the rewards wait until it is gone.
    EXPECT_FALSE(game.Until(flies, 3)) << "nobody would see what was won";
    AdvertPanel::Instance->Object()->Destroy();
    EXPECT_TRUE(game.Until(flies, 2));
    EXPECT_TRUE(game.Until([] { return UIController::Instance->IsActivePopup(UIConstants::UINoAds); }, 10));
    EXPECT_TRUE(MapButtonController::FindButton("btnNoAds"));
}
