#include "events/RunningEvents.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/FashionWeekController.h"
#include "seasonal/GoldPass.h"
#include "seasonal/SeasonPassController.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/WeekPacks.h"
#include "services/ShopPanel.h"
#include "store/IAPController.h"
#include "store/PackSale.h"

namespace
{
// Somebody who plays with a server over the end of June.
class MonthEnd : public RunningEvents
{
protected:
    MonthEnd()
    {
        GameSetting::LevelUnlock_SSP = 18;
        DataManager::m_DataCurrency().TotalBuyIAP(1);
        IAPController::DoInit();
        LogIn();
        Season().SetShowIntro(SeasonPassManager::ID(), 1);
        Clocks::Step(SeasonPassManager::GetTimeCountDown() - 5);
    }

    static DataSeasonPass& Season() { return DataManager::GetDataModel().seasonPass; }
    static DataFashionWeek& Festival() { return DataManager::GetDataModel().fashionWeek; }
};
}

TEST_F(MonthEnd, WhatTheStoreStillAsksForAtMidnightIsForTheNewMonth)
{
    const int june = SeasonPassManager::ID();
    for (const StoreItemData& pack : {GoldPass::ForSale(1), WeekPacks::Emeralds()[1]})
    {
        StandInShop::answer = StandInShop::Answer::AskThePlayer;
        PackSale{.pack = pack}.Buy();
        Play(1);
        if (SeasonPassManager::ID() == june)
            Clocks::Step(60);
        ASSERT_TRUE(ShopPanel::Instance);
        ShopPanel::Instance->btnYes->Click();
        Play(1); // the server has to be asked which season it is
    }
    EXPECT_NE(SeasonPassManager::ID(), june);
    EXPECT_TRUE(SeasonPassManager::HasGoldPass());
    EXPECT_FALSE(SeasonPassManager::HasGoldPass(june));
    EXPECT_GT(Festival().EmeraldRank(), 0);
    bool sawSeason = false, sawFestival = false;
    for (int popup = 0; popup < 3; ++popup)
    {
        CloseAll(); // first the new week's race
        Play(1);
        sawSeason |= static_cast<bool>(SeasonPassController::Instance);
        sawFestival |= static_cast<bool>(FashionWeekController::Instance);
    }
    EXPECT_TRUE(sawSeason && sawFestival);
}
