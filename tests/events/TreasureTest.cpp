/*
 * Opens the endless treasure event and claims its steps out of order and twice, watching what the
 * player owns.
 */
#include "RunningEvents.h"
#include "events/EventEndLessController.h"
#include "events/TableItemEndless.h"

TEST_F(RunningEvents, TheTreasurePathGivesItsFreeStepOnly)
{
    OpenMap();
    GameSetting::OPEN_EVENT_Endless = 17;
    EXPECT_FALSE(EventEndLessController::CheckOpenEventEndlessTrain()); // players never see it
    UIController::InitUIEventEndless();
    Play(2);
    // Coins and gems in one sum, so that a payment in either is noticed.
    const auto worth = [] { return Coins() + DataManager::m_DataCurrency().CurrentGem(); };
    const int before = worth();
    const auto steps = EventEndLessController::Instance->viewPort->GetAllBelow<ItemEventEndless>();
    ASSERT_EQ(steps.size(), TableItemEndless::Item.size() + 1); // and what is still to come
    // The second step is still locked: it points to the first and pays nothing.
    steps.at(1)->btnClaim->Click();
    EXPECT_TRUE(EventEndLessController::Instance->objTut->Active());
    EXPECT_EQ(worth(), before);
    steps.at(0)->btnClaim->Click();
    steps.at(0)->btnClaim->Click();
    EXPECT_EQ(worth() - before, steps.at(0)->Step().Rewards.front().quantity);
}
