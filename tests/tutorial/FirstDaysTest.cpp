#include "../popups/RunningGame.h"
#include "Lessons.h"
#include "Newcomer.h"
#include "data/DataManager.h"
#include "data/GameData.h"

// Who follows the hand learns what he needs, and who ignores it is never held up.
class FirstDays : public RunningGame, public testing::WithParamInterface<bool>
{
};

TEST_P(FirstDays, LeadThroughTheFirstTenLevels)
{
    constexpr double kAnHour = 3600;
    Newcomer player(game, {.listens = GetParam()});
    player.Start();
    EXPECT_TRUE(player.ReachLevel(11, kAnHour)) << GameData::OnGetLevel();
}

INSTANTIATE_TEST_SUITE_P(Both, FirstDays, testing::Bool());
