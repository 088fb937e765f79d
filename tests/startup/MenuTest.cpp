/*
 * Checks what the main menu does about a newer version, and a repair of the hospitals that are
 * open. Open writes the state, the newest version and whether it is forced into the settings, then
 * loads the menu and lets it run for five seconds. Whether the menu holds the player or lets him
 * on shows in the current scene.
 */
#include "startup/MenuController.h"

#include "../popups/RunningGame.h"
#include "app/Browser.h"
#include "data/DataManager.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "scene/Scenes.h"
#include "server/APIServerManager.h"

namespace
{
class Menu : public RunningGame
{
protected:
    void Open(const std::string& newest, const std::string& force)
    {
        // The settings are written before the scene opens, so the menu finds them when it starts.
        GameSetting::strState = "ON";
        GameSetting::strVersion = newest;
        GameSetting::strForce = force;
        Scenes::Open("SceneMainMenu");
        Play(5);
    }
};
}

TEST_F(Menu, AnUpdateMayWait)
{
    Open("9.0.0", "NO");
    EXPECT_EQ(Scenes::Current(), "SceneMainMenu");
    // Compares the first 13 letters, the length of "A new version", so the rest of the text may
    // change.
    EXPECT_EQ(MenuController::Instance->ObjUpdate->txtContent->Text().substr(0, 13), "A new version");
    game.Tap("later");
    Play(3);
    EXPECT_EQ(Scenes::Current(), "MapHos1");
}

TEST_F(Menu, WhoUpdatesLaterIsAskedToAgreeAllTheSame)
{
    APIServerManager::Instance->ENABLE = true;
    Open("9.0.0", "NO");
    game.Tap("later");
    Play(3);
    EXPECT_EQ(Scenes::Current(), "SceneMainMenu");
    game.Tap("btnAgree");
    Play(3);
    EXPECT_EQ(Scenes::Current(), "MapHos1");
}

TEST_F(Menu, ButNotWhenItIsForced)
{
    std::string page;
    // Catches the address instead of opening a page, so the test can compare it.
    Browser::OpenWith([&](const std::string& url) { page = url; });
    // Small letters force the update just as "YES" would.
    Open("9.0.0", "yes");
    EXPECT_FALSE(game.CanTap("later"));
    game.Tap("now");
    EXPECT_EQ(page, GameConstan::Link_App);
    EXPECT_EQ(Scenes::Current(), "SceneMainMenu");
}

TEST_F(Menu, TheNewestVersionGoesOnAtOnce)
{
    // Force has no effect here, because the version that runs is the newest.
    Open(GameConstan::AppVersion, "YES");
    EXPECT_EQ(Scenes::Current(), "MapHos1");
}

// Who is told later that his hospital is built would find the next one open already, and no way there.
TEST_F(Menu, TheFourthHospitalOpensForThoseWhoHaveBuiltTheThird)
{
    const DataWorldmap& map = DataManager::GetDataWorldmap(1);
    map.Level(161);
    map.HospitalUnlocked(3);
    MenuController::CheckUpdateVer200();
    // Level 161 alone doesn't open the next hospital. That takes the completed third one, set
    // below.
    EXPECT_EQ(map.HospitalUnlocked(), 3);
    DataManager::GetDataHospital(3).CompleteStar3(1);
    MenuController::CheckUpdateVer200();
    EXPECT_EQ(map.HospitalUnlocked(), 4);
}
