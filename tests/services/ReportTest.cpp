/*
 * Checks what the game reports to Analytics. The fixture puts itself in as the receiver and keeps
 * the names of the events in order, but the parameters of the last one only, so a test looks at
 * these right after the call it means. The destructor takes the receiver out again, as it refers
 * to the fixture.
 */
#include "../popups/RunningGame.h"
#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TYPE_ECONOMY.h"
#include "foundation/TYPE_POPUP.h"
#include "services/ByteBrewTracking.h"

#include <gmock/gmock.h>

namespace
{
using testing::ElementsAre;
using testing::Pair;

class Reports : public RunningGame
{
protected:
    Reports()
    {
        Analytics::SendTo(
            [this](const std::string& event, const Analytics::Parameters& parameters)
            {
                events.push_back(event);
                last = parameters;
            });
    }
    ~Reports() override { Analytics::SendTo({}); }

    std::vector<std::string> events;
    Analytics::Parameters last;
};
}

TEST_F(Reports, SayWhereThePlayerIs)
{
    DataManager::GetDataWorldmap(1).Level(7);
    GameSetting::Num_Levels = 4;
    ByteBrewTracking::TrackFashion({{"Type", "Buy"}});
    EXPECT_THAT(events, ElementsAre("Fashion"));
    // The pairs stand in the order of their keys, and one more or less would fail. Level comes
    // from the world map here, but from Num_Levels in the next report.
    EXPECT_THAT(last, ElementsAre(Pair("Hospital", "1"), Pair("Level", "7"), Pair("Type", "Buy"), Pair("User_id", "0"),
                                  Pair("WorldMap", "1")));
    ByteBrewTracking::TrackShowAdsReward({}, "Gamewin");
    EXPECT_THAT(last, ElementsAre(Pair("Hospital", "1"), Pair("Level", "4"), Pair("Location", "Gamewin"),
                                  Pair("WorldMap", "1")));
}

TEST_F(Reports, OfGemsTellTheBalanceBeforeAndAfter)
{
    DataManager::m_DataCurrency().AddGem(30, TYPE_ECONOMY::EARN, "Gift", "Daily", false);
    events.clear();
    DataManager::m_DataCurrency().MinusGem(10, "Shop", "Heart", false);
    EXPECT_THAT(events, ElementsAre("GemChange", "GemEconomy"));
    // Of the two events only the parameters of GemEconomy, the later one, are left to look at.
    EXPECT_EQ(last.at("Spent"), "-10");
    events.clear();
    ByteBrewTracking::TrackGemChange("", TYPE_ECONOMY::EARN, "", 0);
    EXPECT_TRUE(events.empty());
}

TEST_F(Reports, LeaveOutTestersButForFailedPurchases)
{
    GameSetting::isUserTest = true;
    ByteBrewTracking::TrackIAPPopupShow("NoAds", TYPE_POPUP::AUTO_SHOW, "");
    ByteBrewTracking::TrackIAPClickBuy("NoAds", TYPE_POPUP::AUTO_SHOW, "");
    ByteBrewTracking::TrackIAPClickBuyFail("NoAds", TYPE_POPUP::AUTO_SHOW, "", "");
    EXPECT_THAT(events, ElementsAre("IAP_BUY_RESULT_FAIL"));
}
