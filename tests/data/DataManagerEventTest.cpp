#include "data/DataManagerEvent.h"

#include "core/Ref.h"
#include "foundation/GameRewardItem.h"

namespace
{
struct Screen final : Entity
{
    void Hear() { ++heard; }
    int heard = 0;
};
}

TEST(DataManagerEvent, OnlyBoostersThatTheLevelShowsRaiseTheirEvent)
{
    Screen screen;
    DataManagerEvent::onBoostChange += {&screen, &Screen::Hear};
    for (const auto type :
         {REWARD_TYPE::FREEZE, REWARD_TYPE::NMT, REWARD_TYPE::SUPERMACHINE, REWARD_TYPE::FREEZE_INFI, REWARD_TYPE::GEM})
        DataManagerEvent::RaiseCurrencyEvents(type);
    EXPECT_EQ(screen.heard, 2);

    DataManagerEvent::onBoostChange -= {&screen, &Screen::Hear};
    DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::FREEZE);
    EXPECT_EQ(screen.heard, 2);
}
