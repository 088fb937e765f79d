#include "../Lists.h"
#include "../map/RunningMap.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "net/NetworkLink.h"
#include "server/APIServerManager.h"
#include "startup/UIThankUpdate.h"

namespace
{
// A screen and what is tapped there.
struct Screen
{
    const char* name;
    int level;
    std::vector<const char*> taps{};
};

class Lists : public RunningMap
{
protected:
    void CloseAll()
    {
        Interface().ClearAllPopWindows();
        Play(1);
    }
};

class ListsOn : public Lists, public testing::WithParamInterface<Screen>
{
};
}

// Somebody who pulls doesn't look for a button to pull at.
TEST_P(ListsOn, FollowAFingerEverywhere)
{
    NetworkLink::SetByHand(true);
    APIServerManager::Instance->ENABLE = GetParam().name == std::string_view("UIPolicyPage"); // short without a server
    SetLevel(GetParam().level);
    HireAll();
    TestGame::game.open(GetParam().name);
    Play(6);
    EXPECT_THAT(PulledParts(game), kFollowEverywhere);
    for (const char* const tap : GetParam().taps)
    {
        game.Tap(tap);
        Play(2);
        EXPECT_THAT(PulledParts(game), kFollowEverywhere) << tap;
    }
}
INSTANTIATE_TEST_SUITE_P(Screen, ListsOn,
                         testing::Values(Screen{"MapHos1", 12}, Screen{"Level12/UIUpgrade", 12},
                                         Screen{"Level50/UIUpgrade2", 50}, Screen{"Level110/UIUpgrade3", 110},
                                         Screen{"Level170/UIUpgrade4", 170}, Screen{"Level230/UIUpgrade5", 230},
                                         Screen{"Level290/UIUpgrade6", 290}, Screen{"UIStore", 12},
                                         Screen{"UIAchievement", 12, {"tab1", "tab3", "tab2"}},
                                         Screen{"MapHos1/UISelectMiniGame", 60, {"btnDraw"}},
                                         Screen{"UIPolicyPage", 12}, Screen{"UIHelp", 12}, Screen{"UIEventRacing2", 30},
                                         Screen{"UIEventEmergencyRushList", 30, {"btnTotal"}},
                                         Screen{"MapHos1/UIMapNavigation", 12}));

TEST_F(Lists, OfNewPatientsFollowsToo)
{
    TestGame::game.open("Level12");
    Play(1);
    CusController::Instance->lstSavedPatient = {1, 2, 3, 4, 5, 6, 7, 8};
    GameController::Instance->CheatGamewin();
    Play(12);
    EXPECT_THAT(PulledParts(game), kFollowEverywhere);
}

TEST_F(Lists, OfNewsFollowsToo)
{
    for (const char* const popup : {"UIThankUpdate", "UIThankUpdateNewHos"})
    {
        TestGame::game.open(popup);
        Play(2);
        std::string news;
        for (int line = 0; line < 20; ++line)
            news += "Something is new.\n";
        UIThankUpdate::Instance->Content->Text(news);
        Play(1);
        EXPECT_THAT(PulledParts(game), kFollowEverywhere) << popup;
        CloseAll();
    }
}
