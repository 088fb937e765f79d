/*
 * Checks the offer buttons at the side of the map: when they appear and go, in which order they
 * stand and when their column scrolls. The fixture adds one rule for each of four offers, and the
 * rules read the global counters, so a test steers the buttons by changing open and secondsLeft.
 * One test goes through the whole map, the other two fill a column of their own with Check().
 */
#include "map/RunningMap.h"

#include "foundation/GameConfigManager.h"
#include "map/MapButtonController.h"
#include "scene/Templates.h"

namespace
{
constexpr const char* kOffers[] = {"btnGreatDeals", "btnSpecialOffer", "btnPiggyBank", "btnDailyReward"};
int open = 0;        // how many of them run
int secondsLeft = 0; // of the first one
int taps = 0;

// A rule's isShown takes no arguments, so the place is part of the function itself. With open = 3,
// IsOpen<2> holds and IsOpen<3> doesn't.
template <int Place>
bool IsOpen()
{
    return open > Place;
}

class MapButtons : public RunningMap
{
protected:
    MapButtons()
    {
        constexpr bool (*isShown[])() = {IsOpen<0>, IsOpen<1>, IsOpen<2>, IsOpen<3>};
        // Only the first rule gets a countdown. The plus turns its lambda into a function pointer,
        // without which the choice between it and nullptr wouldn't compile.
        for (int i = 0; i < 4; ++i)
            MapButtonRule::Add({.name = kOffers[i],
                                .column = MapButtonRule::Column::Offers,
                                .isShown = isShown[i],
                                .onTap = [] { ++taps; },
                                .secondsLeft = i == 0 ? +[] { return secondsLeft; } : nullptr,
                                .fill = [](MapButtonBase& button) { button.SetActiveGoNoti(true); }});
    }
};
}

TEST_F(MapButtons, AreThereWhileTheirOfferRuns)
{
    open = 3;
    // 90,000 s are 25 hours, shown as 1d 1h.
    secondsLeft = 90'000;
    OpenMap();
    const auto first = MapButtonController::FindButton("btnGreatDeals");
    EXPECT_EQ(first->txtTimeCountdown->Text(), "1d 1h");
    EXPECT_TRUE(first->goNoti->Active());
    EXPECT_FALSE(MapButtonController::FindButton("btnDailyReward"));
    game.Tap("btnGreatDeals");
    EXPECT_EQ(taps, 1);

    secondsLeft = 0;
    open = 0; // the offer is over, and its button notices by itself
    Play(1.1);
    EXPECT_FALSE(MapButtonController::FindButton("btnGreatDeals"));
}

TEST_F(MapButtons, StandInTheOrderOfTheirRulesWhateverComesFirst)
{
    secondsLeft = 100;
    const auto column = Templates::Create("map/column", Interface().Object())->Get<MapButtonColumn>();
    // Collected in the order of All(), which is the order the buttons are expected to take.
    std::vector<const MapButtonRule*> rules;
    for (const MapButtonRule& rule : MapButtonRule::All())
        if (std::ranges::find(kOffers, rule.name) != std::end(kOffers))
            rules.push_back(&rule);
    open = 4;
    // Offered as third, first, fourth, second, so a column that simply appended would fail.
    for (const std::size_t next : {2u, 0u, 3u, 1u})
        column->Check(*rules.at(next));
    for (int place = 0; place < 4; ++place)
        EXPECT_EQ(column->scroll->Content()->Child(place)->Name(), rules.at(static_cast<std::size_t>(place))->name);
}

TEST_F(MapButtons, ScrollFromTheFourthOn)
{
    secondsLeft = 100;
    const auto column = Templates::Create("map/column", Interface().Object())->Get<MapButtonColumn>();
    const auto check = [&](int running)
    {
        open = running;
        for (const MapButtonRule& rule : MapButtonRule::All())
            if (std::ranges::find(kOffers, rule.name) != std::end(kOffers))
                column->Check(rule);
        Play(0.1);
    };
    check(3);
    EXPECT_FALSE(column->btnArrowDown->Object()->Active());
    check(4);
    // The second check finds the four buttons already there and must not add them again.
    check(4);
    EXPECT_EQ(column->scroll->Content()->ChildCount(), 4);
    EXPECT_TRUE(column->btnArrowDown->Object()->Active());
    EXPECT_FALSE(column->btnArrowUp->Object()->Active());
    column->btnArrowDown->Click();
    Play(1);
    EXPECT_TRUE(column->btnArrowUp->Object()->Active());
    EXPECT_FALSE(column->btnArrowDown->Object()->Active());
}
