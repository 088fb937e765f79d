/*
 * Checks the chain of things that show themselves on a visit to the map: their order, how one
 * waits for another, and which of them are put off. The steps here note themselves in shown and,
 * where they hold the chain, leave its continuation in waiting; calling that stands for closing
 * the popup. Both are globals, so the fixture empties them before each test.
 */
#include "RunningMap.h"
#include "popups/UIController.h"

namespace
{
using Next = MapChain::Next;

std::vector<std::string> shown;
Next waiting;

class Chain : public RunningMap
{
protected:
    Chain()
    {
        shown.clear();
        waiting = {};
    }
    std::vector<std::string> Visit(); // what came up, one after the other
    // The hand may show once the chain is through, so this flag serves as its end mark.
    static bool Ended() { return MapButtonController::canShowHand; }
};

// True means that the chain stops here until next is called; a step that returns false lets it go
// on at once.
bool Wait(const Next& next)
{
    shown.push_back("gift");
    waiting = next;
    return true;
}
}

TEST_F(Chain, TakesTurnsInItsOwnOrderAndOnlyOnceAVisit)
{
    // Filled first but expected second: the place in the chain decides, not the order of the Fill
    // calls.
    MapChain::Fill(MapStep::CanAutoShowPopupDeco,
                   [](const Next&)
                   {
                       shown.push_back("book");
                       return false;
                   });
    MapChain::Fill(MapStep::CanAutoShowMysteriousGift, Wait);
    OpenMap();
    EXPECT_EQ(shown, std::vector<std::string>{"gift"});
    EXPECT_FALSE(Ended());

    // Copied, so that the same continuation can be called twice. The second call must not start
    // the book again.
    const Next closed = waiting;
    closed();
    closed(); // a popup that reports twice
    EXPECT_EQ(shown, (std::vector<std::string>{"gift", "book"}));
    EXPECT_TRUE(Ended());

    MapController::Instance->CanAutoShowPopupList();
    EXPECT_EQ(shown.size(), 2U);
}

TEST_F(Chain, WaitsForWhatThePlayerHasOpened)
{
    MapChain::Fill(MapStep::CanAutoShowPopupDeco,
                   [](const Next&)
                   {
                       shown.push_back("book");
                       return false;
                   });
    MapChain::Fill(MapStep::CanAutoShowMysteriousGift, Wait);
    OpenMap();
    MapFeatures::ClickBtnDevice();
    // The gift is closed while the player's own window is open, so the book has to wait until Back
    // closes that.
    waiting();
    Play(2);
    EXPECT_EQ(shown, std::vector<std::string>{"gift"});
    game.Back();
    Play(2);
    EXPECT_EQ(shown, (std::vector<std::string>{"gift", "book"}));
}

std::vector<std::string> Chain::Visit()
{
    shown.clear();
    GameSetting::isCheckAutoShowPopup = false;
    OpenMap();
    // waiting is emptied before the call, because the call may run the next step, which stores a
    // new continuation there. The loop ends when no step has left one.
    while (const Next closed = std::exchange(waiting, {}))
        closed();
    return shown;
}

template <int Number>
bool WaitAs(const Next& next)
{
    shown.push_back(std::to_string(Number));
    waiting = next;
    return true;
}

TEST_F(Chain, WhatCanWaitComesOnTheNextVisitWhereThereIsTooMuch)
{
    KeepOffersAway();
    const std::pair<MapStep, MapChain::Step> steps[] = {{MapStep::CanAutoShowNoAds, WaitAs<1>},
                                                        {MapStep::CanAutoShowNewAvatar, WaitAs<2>},
                                                        {MapStep::CanAutoShowSeasonPass, WaitAs<3>},
                                                        {MapStep::CanShowRewardEventRacing, WaitAs<4>}};
    for (const auto& [step, run] : steps)
        MapChain::Fill(step, run, step == MapStep::CanShowRewardEventRacing ? MapTurn::Comes : MapTurn::Waits);
    // The three steps that can wait take turns, one a visit, and after 3 it is 1 again. The step
    // marked Comes joins each visit.
    for (const char* const turn : {"1", "2", "3", "1"})
        EXPECT_EQ(Visit(), (std::vector<std::string>{turn, "4"}));
}

TEST_F(Chain, WhoEndsTheGameOnAPopupMeetsTheNextOneNextTime)
{
    KeepOffersAway();
    MapChain::Fill(MapStep::CanAutoShowNoAds, WaitAs<1>, MapTurn::Waits);
    MapChain::Fill(MapStep::CanAutoShowNewAvatar, WaitAs<2>, MapTurn::Waits);
    for (const char* const turn : {"1", "2"})
    {
        shown.clear();
        GameSetting::isCheckAutoShowPopup = false;
        OpenMap(); // and no popup is closed
        // The turn has to be used up when the popup shows, not when it closes; otherwise the
        // second visit would bring 1 again.
        EXPECT_EQ(shown, std::vector<std::string>{turn});
    }
}

// One visit a day, and each begins with the present of the day.
TEST_F(Chain, WhatPresentsAFeatureComesAtOnceAndWhatIsAsideKeepsNobodyWaiting)
{
    KeepOffersAway();
    static MapTurn season = MapTurn::Comes;
    MapChain::Fill(MapStep::CanAutoShowDailyBonus, WaitAs<1>, MapTurn::Aside);
    MapChain::Fill(MapStep::CanAutoShowNoAds, WaitAs<2>, MapTurn::Waits);
    // Given as a function, so a change of season counts from the next visit on without another
    // Fill.
    MapChain::Fill(MapStep::CanAutoShowSSPIntro, WaitAs<3>, [] { return season; });
    MapChain::Fill(MapStep::CanAutoShowSeasonPass, WaitAs<4>, MapTurn::Waits);
    // 2 takes the one place for steps that can wait, so 4 is put off. Next time 3 presents itself
    // and neither comes, and once 3 is gone the place falls to 4.
    EXPECT_EQ(Visit(), (std::vector<std::string>{"1", "2", "3"}));
    season = MapTurn::Presents;
    EXPECT_EQ(Visit(), (std::vector<std::string>{"1", "3"}));
    MapChain::Fill(MapStep::CanAutoShowSSPIntro, {});
    EXPECT_EQ(Visit(), (std::vector<std::string>{"1", "4"}));
}

TEST_F(Chain, APopupThatDoesNotExistHoldsNobodyUp)
{
    MapChain::Fill(MapStep::CanAutoShowMysteriousGift,
                   [](const Next& next)
                   {
                       // The step has promised to hold the chain, so the failed opening must still
                       // lead to next being called.
                       UIController::Instance->OpenPopupWindows("Prefabs/UI/Map/UINothing", {}, {}, {}, next);
                       return true;
                   });
    OpenMap();
    EXPECT_TRUE(Ended());
}

TEST_F(Chain, EndsWithItsMap)
{
    MapChain::Fill(MapStep::CanAutoShowMysteriousGift, Wait);
    OpenMap();
    const Next closed = waiting;
    OpenMap(); // the flag for this visit is cleared by loading screens only
    // This continuation belongs to the map before, and must not move the chain of the new one.
    closed();
    EXPECT_FALSE(Ended());
}
