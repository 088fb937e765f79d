/*
 * Checks that the map offers the pharmacy event's button once its setting is 1, and that the map
 * works again after its window.
 */
#include "RunningEvents.h"

TEST_F(RunningEvents, ThePharmacysDaysHaveAButtonWhenTheOperatorSaysSo)
{
    OpenMap();
    EXPECT_FALSE(game.CanTap("btnEventPhamarcy"));
    GameSetting::OPEN_EVENT_PHAMARCY = 1;
    OpenMap();
    CloseAll(); // the race introduces itself
    game.Tap("btnEventPhamarcy");
    EXPECT_TRUE(Opens(UIConstants::UIEventPhamarcy));
    game.Back();
    Play(1);
    EXPECT_TRUE(game.CanTap("btnPlay"));
}
