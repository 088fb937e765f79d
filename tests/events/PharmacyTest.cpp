#include "RunningEvents.h"

TEST_F(RunningEvents, ThePharmacysDaysHaveAButtonWhenTheOperatorSaysSo)
{
    OpenMap();
    EXPECT_FALSE(game.CanTap("btnEventPhamarcy"));
    GameSetting::OPEN_EVENT_PHAMARCY = 1;
    OpenMap();
    game.Tap("btnEventPhamarcy");
    EXPECT_TRUE(Opens(UIConstants::UIPhamarcy));
    CloseAll();
    EXPECT_TRUE(game.CanTap("btnPlay"));
}
