/*
 * Plays rewarded adverts to their different ends and checks the answer, the sound, the count and
 * the reported revenue, then works out after which levels an advert comes in between. Watch adds a
 * yes or a no to one growing string, so its order shows when a call was answered. Play moves the
 * time on which loading, the advert itself and the delays between adverts depend.
 */
#include "../popups/RunningGame.h"
#include "audio/Audio.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "foundation/SharedTables.h"
#include "services/AdvertPanel.h"
#include "services/Analytics.h"
#include "services/AppsflyerController.h"
#include "services/ConfigAdsInter.h"
#include "services/MaxController.h"
#include "services/MyFirebase.h"

namespace
{
class Adverts : public RunningGame
{
protected:
    static void Watch()
    {
        MaxController::Instance->ShowRewardedAd([](bool earned) { answers += earned ? "yes " : "no "; }, "", "");
    }
    static inline std::string answers;
};
}

TEST_F(Adverts, AlwaysAnswerOnceWhetherTheRewardIsEarned)
{
    Watch(); // before one is loaded
    EXPECT_EQ(answers, "no ");

    MaxController::Instance->DoInit();
    Play(0.1);
    Watch();
    Watch(); // while another runs
    // The second call is refused at once while the first advert runs on, so its no comes before
    // the yes of the first.
    EXPECT_EQ(answers, "no no ");
    EXPECT_EQ(Audio::MasterVolume(), 0); // it has sounds of its own
    Play(10);
    EXPECT_EQ(answers, "no no yes ");
    EXPECT_EQ(Audio::MasterVolume(), 1);

    Watch();
    Play(0.5);
    game.Tap("AdvertPanel/panel/close");
    EXPECT_EQ(answers, "no no yes no ");

    Play(0.1);
    Watch();
    AdvertPanel::Instance->Object()->Destroy(); // however it ends
    EXPECT_EQ(answers, "no no yes no no ");

    Play(0.1);
    StandInAdverts::canShow = false;
    Watch();
    EXPECT_EQ(answers, "no no yes no no no ");
    // Six calls opened three adverts: the one seen to its end, the closed one and the destroyed
    // one.
    EXPECT_EQ(GameSetting::CountAdsReward(), 3);
}

TEST_F(Adverts, TellAllServicesWhatTheyEarn)
{
    std::string told;
    // Generic in the parameters, since the services do not all hand over the same type. It refers
    // to the local told, so the sinks are emptied before the test ends.
    const auto take = [&told](const std::string& event, const auto&)
    {
        if (event == "RevenueAds" || event == "ad_impression" || event == "ad_revenue")
            told += event + " ";
    };
    Analytics::SendTo(take);
    MyFirebase::SendTo(take);
    AppsflyerController::sink = take;
    MaxController::Instance->DoInit();
    Play(0.1);
    Watch();
    Play(10);
    EXPECT_EQ(told, "ad_revenue RevenueAds ad_impression ");
    Analytics::SendTo({});
    MyFirebase::SendTo({});
    AppsflyerController::sink = {};
}

TEST_F(Adverts, LoadAgainEverMoreSeldom)
{
    StandInAdverts::canLoad = false;
    MaxController::Instance->DoInit();
    Play(1 + 2 + 4 + 8 + 0.5); // tries after 0, 2, 6 and 14 seconds
    StandInAdverts::canLoad = true;
    // The wait has doubled to 16 seconds, so the next try comes at 30. This ends at 29.5, the Play
    // after it at 31.5.
    Play(14);
    EXPECT_FALSE(MaxController::Instance->IsRewardedAdReady());
    Play(2);
    EXPECT_TRUE(MaxController::Instance->IsRewardedAdReady());
}

TEST_F(Adverts, BetweenLevelsAreRareAndNeverBeforeTheTwentiethIsWon)
{
    ConnectDB::LoadDataAdsInterRemote();
    const auto levels = [](bool (*shows)(int))
    {
        std::vector<int> found;
        for (int level = 1; level <= 40; ++level)
            if (shows(level))
                found.push_back(level);
        return found;
    };
    EXPECT_EQ(levels(ConfigAdsInter::CheckShowAdsInterGamewin), (std::vector{20, 25, 30, 35, 40}));
    EXPECT_EQ(levels(ConfigAdsInter::CheckShowAdsInterGamelose), (std::vector{21, 31}));
    EXPECT_EQ(levels(ConfigAdsInter::CheckShowAdsInterGamepause), (std::vector{21, 31}));
    // Starts the delay, which is over somewhere between 599 and 601 seconds.
    ConfigAdsInter::SetTimeShowAds();
    Play(599);
    EXPECT_FALSE(ConfigAdsInter::CheckShowAdsInterGamewin(25));
    Play(2);
    EXPECT_TRUE(ConfigAdsInter::CheckShowAdsInterGamewin(25));
}

TEST_F(Adverts, BetweenLevelsFollowTheTable)
{
    ConnectDB::LoadDataAdsInterRemote();
    ConfigAdsInter::LevelUnlockAdsGamewin = 5;
    ConfigAdsInter::TimeDelayAdsInter = 60;
    SharedTables::lstCountryT1 = {"DE"};
    const auto shownAfter = [](int everyTier1, int every)
    {
        ConfigAdsInter::FrequencyT1_Gamewin = everyTier1;
        ConfigAdsInter::Trequency_Gamewin = every;
        std::string levels;
        for (int level = 1; level <= 11; ++level)
            if (ConfigAdsInter::CheckShowAdsInterGamewin(level))
                levels += std::to_string(level) + " ";
        return levels;
    };
    // The levels count from 5, so every third is 5, 8 and 11. A 0 leaves only level 5, and -1
    // shows one after each level from there.
    EXPECT_EQ(shownAfter(1, 3), "5 8 11 ");
    EXPECT_EQ(shownAfter(1, 0), "5 ");
    EXPECT_EQ(shownAfter(1, -1), "5 6 7 8 9 10 11 ");
    DataManager::GetDataModel().common.SetString("country_code", "DE");
    // Now the country is in the list, so the first number counts and the second is ignored.
    EXPECT_EQ(shownAfter(2, 0), "5 7 9 11 ");

    ConfigAdsInter::SetTimeShowAds();
    EXPECT_EQ(shownAfter(1, 1), "");
    Play(60);
    EXPECT_EQ(shownAfter(0, 1), "5 ");
    DataManager::GetDataModel().iap.SetInt("No_ads", 1);
    EXPECT_EQ(shownAfter(1, 1), "");
}
