#include "Installs.h"
#include "data/DataIAP.h"
#include "data/DataLoginUtils.h"
#include "data/PurchaseKeys.h"
#include "events/EventEmergencyRushManager.h"
#include "events/EventRacingManager.h"
#include "offers/NoAdsManager.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/GoldPass.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassReward.h"
#include "server/ConfirmLogin.h"
#include "server/LoginFBController.h"
#include "store/IAPController.h"
#include "store/PackSale.h"

#include <nlohmann/json.hpp>

// Somebody with several devices, and two people on one.

namespace
{
constexpr const char* kLogin = "user_login_by_cloud_username";
constexpr int kPaid = 10 + 260; // gems: for connecting, and what the pack without adverts holds

struct Devices : Installs
{
    Devices() { GameSetting::Open_event_Racing = 1; }

    static void Connect(TestGame& game)
    {
        UIController::InitUILoginFB();
        game.Seconds(1);
        game.Tap("btnLogin");
        game.Seconds(8);
    }
    static std::function<void(TestGame&)> PlayTo(int level)
    {
        return [level](TestGame& game)
        {
            game.Seconds(3); // what the other device did has come
            Map().Level(level);
            game.Seconds(8);
        };
    }
    static void Buy(TestGame& game, const StoreItemData& pack)
    {
        StandInShop::answer = StandInShop::Answer::Bought;
        IAPController::DoInit();
        game.Seconds(1);
        PackSale{.pack = pack}.Buy();
        game.Seconds(8);
        UIController::Instance->ClearAllPopWindows();
    }
    // In the free presents of the season's first levels.
    static int GemsOfJune(int levels)
    {
        TableSeasonPassReward::TABLE_NAME = "SeasonPass_rewardT6";
        int gems = 0;
        for (const SSPRewardData& row : TableSeasonPassReward::LoadLocalCfg().datas)
            gems += row.Level <= levels ? QuantityOf(REWARD_TYPE::GEM, row.FreeRewards) : 0;
        return gems;
    }
    static bool IsQuiet() { return DataManager::GetDataModel().iap.GetInt(DataKey::IAPKey::NoAds) == 1; }

    // Ann's phone and tablet, at level 45.
    void Begin()
    {
        Start("phone", 0,
              [](TestGame& game)
              {
                  Map().Level(45);
                  Connect(game);
              });
        Start("tablet", 0, Connect);
    }
    // The server can't be reached before somebody has played.
    void StartOffline(const std::string& device, const std::function<void(TestGame&)>& play)
    {
        server.Fault(kLogin, "503", 2);
        Start(device, 0, play);
        server.Kill(); // forgets the faults that are left
        server.Start();
    }
};
}

TEST_F(Devices, WhatWasPaidForIsOnAllWhateverIsPlayedWhere)
{
    Begin();
    Start("phone", 0,
          [](TestGame& game)
          {
              Buy(game, GoldPass::ForSale(1));
              Buy(game, NoAdsManager::Packs().front());
              EXPECT_EQ(Gems(), kPaid);
              DataManager::m_DataCurrency().CurrentGem(0); // for an outfit, and he is less far than the tablet
              game.Seconds(6);
          });
    Start("tablet", 0,
          [](TestGame& game)
          {
              PlayTo(46)(game);
              EXPECT_TRUE(SeasonPassManager::HasGoldPass());
              EXPECT_TRUE(IsQuiet());
              EXPECT_EQ(Gems(), 0);
          });
}

TEST_F(Devices, WhatASeasonsEndBringsComesOnceToAll)
{
    constexpr double kWeek = 7 * 24 * 3600;
    Begin();
    Start("phone", 0,
          [](TestGame& game)
          {
              game.Seconds(3);
              DataManager::GetDataModel().seasonPass.SetShowIntro(SeasonPassManager::ID(), 1);
              DataManager::GetDataModel().seasonPass.AddLevel(SeasonPassManager::ID(), 9, false);
              Map().Level(46);
              game.Seconds(8);
          });
    Start("tablet", 0, PlayTo(47));
    pause = kWeek; // it is July by now
    for (const char* const device : {"phone", "tablet", "phone"})
        Start(device, 0,
              [](TestGame& game)
              {
                  game.Seconds(10);
                  EXPECT_FALSE(ConfirmLogin::Instance);
                  EXPECT_EQ(Map().Level(), 47);
                  EXPECT_EQ(Gems(), 10 + GemsOfJune(10));
              });
}

// The phone bought something, the tablet won levels without a connection: whichever he keeps, he has paid once for it.
TEST_F(Devices, WhatWasPaidForComesAlongWithTheOtherGame)
{
    Begin();
    StartOffline("tablet", PlayTo(47));
    Start("phone", 0,
          [](TestGame& game)
          {
              Map().Level(48);
              Buy(game, GoldPass::ForSale(1));
              Buy(game, NoAdsManager::Packs().front());
          });
    Start("tablet", 0,
          [](TestGame& game)
          {
              game.Seconds(3);
              ASSERT_TRUE(ConfirmLogin::Instance);
              game.Tap("local/confirm");
              game.Seconds(8);
              EXPECT_EQ(Map().Level(), 47);
              EXPECT_TRUE(SeasonPassManager::HasGoldPass());
              EXPECT_TRUE(IsQuiet());
              EXPECT_EQ(Gems(), kPaid);
          });
    Start("phone", 0,
          [](TestGame& game)
          {
              game.Seconds(8);
              EXPECT_EQ(Map().Level(), 47);
              EXPECT_EQ(Gems(), kPaid);
          });
}

// He has played on a device of its own, where he bought something. The account's save is from an older version.
TEST_F(Devices, AGuestIsAskedUntilHeAnswersAndHasAllThatWasPaidFor)
{
    Start("phone", 0,
          [](TestGame& game)
          {
              Map().Level(60);
              DataManager::GetDataModel().iap.SetInt(
                  std::to_string(SeasonPassManager::ID()) + DataKey::IAPKey::GoldPassPurchased, 1);
              Connect(game);
          });
    for (const auto& [kept, level, gems] : {std::tuple("server", 60, 10 + 50), {"local", 45, 50 + 50}})
    {
        Start(kept, 0,
              [](TestGame& game)
              {
                  Map().Level(45);
                  Buy(game, NoAdsManager::Packs().front());
                  Connect(game);
              });
        Start(kept, 0,
              [&](TestGame& game)
              {
                  game.Seconds(8);
                  ASSERT_TRUE(ConfirmLogin::Instance);
                  game.Tap(std::string(kept) + "/confirm");
                  game.Seconds(8);
                  EXPECT_EQ(Map().Level(), level);
                  EXPECT_EQ(Gems(), gems);
                  EXPECT_TRUE(IsQuiet());
                  EXPECT_TRUE(SeasonPassManager::HasGoldPass());
              });
    }
}

// The account's last save is from this tablet, too.
TEST_F(Devices, WhoLogsOutBeforeHeIsAskedAgainLosesNeitherGame)
{
    Start("tablet", 0,
          [](TestGame& game)
          {
              Map().Level(60);
              Connect(game);
              APIServerManager::LogOutFB();
              game.Seconds(8);
              Map().Level(45);
              game.Seconds(8);
              Connect(game);
              EXPECT_TRUE(ConfirmLogin::Instance);
          });
    StartOffline("tablet",
                 [](TestGame& game)
                 {
                     APIServerManager::LogOutFB();
                     game.Seconds(20);
                     EXPECT_TRUE(ConfirmLogin::Instance);
                     EXPECT_EQ(Map().Level(), 45);
                 });
    Start("phone", 0,
          [](TestGame& game)
          {
              Connect(game);
              EXPECT_EQ(Map().Level(), 60);
          });
}

TEST_F(Devices, WhatAGuestHasPaidForComesAlongToOneAccountOnly)
{
    const auto connectAs = [](TestGame& game, const char* account)
    {
        FacebookManager::account = {account, "Ann", "secret"};
        Connect(game);
    };
    for (const char* const account : {"77", "78"})
        Start(account, 0,
              [&](TestGame& game)
              {
                  Map().Level(60);
                  connectAs(game, account);
              });
    Start("tablet", 0,
          [&](TestGame& game)
          {
              Buy(game, NoAdsManager::Packs().front());
              for (const char* const account : {"77", "78"})
              {
                  connectAs(game, account);
                  EXPECT_EQ(Map().Level(), 60);
                  EXPECT_EQ(IsQuiet(), account == std::string("77"));
                  APIServerManager::LogOutFB();
                  game.Seconds(8);
                  EXPECT_TRUE(IsQuiet());
              }
          });
}

// Its answer may have been lost.
TEST_F(Devices, AnOrderThatTheShopTellsToEachOfThemBringsOnce)
{
    Begin();
    for (const char* const device : {"phone", "tablet", "laptop"})
        Start(device, 0,
              [](TestGame& game)
              {
                  if (DataLoginUtils::SyncLoginType() != LoginType::Account)
                      Connect(game);
                  game.Seconds(8);
                  const std::vector<ShopOrder> orders{
                      {.id = "7000", .product = NoAdsManager::Packs().front().Bundle, .receipt = {}}};
                  Preferences::SetString("StandInShopOrders", ToText(orders));
                  IAPController::DoInit();
                  game.Seconds(8);
                  EXPECT_EQ(Gems(), 10 + 50);
              });
}

TEST_F(Devices, WhatWasPaidForDoesNotWaitForTheServer)
{
    Begin();
    Start("phone", 0,
          [](TestGame& game)
          {
              StandInShop::answer = StandInShop::Answer::Late;
              IAPController::DoInit();
              game.Seconds(1);
              PackSale{.pack = NoAdsManager::Packs().front()}.Buy();
          });
    StartOffline("phone",
                 [](TestGame& game)
                 {
                     IAPController::DoInit();
                     game.Seconds(1);
                     EXPECT_TRUE(IsQuiet());
                 });
}

TEST_F(Devices, AGuestsPaymentFollowsHimToAnAccountThatWasKnown)
{
    Start("phone", 0, Connect);
    Start("tablet", 0,
          [](TestGame& game)
          {
              Map().Level(45);
              StandInShop::answer = StandInShop::Answer::Late;
              IAPController::DoInit();
              game.Seconds(1);
              PackSale{.pack = NoAdsManager::Packs().front()}.Buy();
              Connect(game);
              EXPECT_EQ(Map().Level(), 45);
              StandInShop::TellOpenOrders();
              game.Seconds(1);
              EXPECT_TRUE(IsQuiet());
          });
}

TEST_F(Devices, WhatWasPaidForOnBothIsThereThoughTheOtherGameIsTaken)
{
    Begin();
    StartOffline("tablet",
                 [](TestGame& game)
                 {
                     Map().Level(47);
                     Buy(game, NoAdsManager::Packs().front());
                 });
    Start("phone", 0,
          [](TestGame& game)
          {
              PlayTo(48)(game);
              Buy(game, GoldPass::ForSale(1));
          });
    Start("tablet", 0,
          [](TestGame& game)
          {
              game.Seconds(3);
              ASSERT_TRUE(ConfirmLogin::Instance);
              game.Tap("server/confirm");
              game.Seconds(8);
              EXPECT_EQ(Map().Level(), 48);
              EXPECT_TRUE(SeasonPassManager::HasGoldPass());
              EXPECT_TRUE(IsQuiet());
          });
}

TEST_F(Devices, APresentTakenBeforeTheLoginIsNoReasonToAsk)
{
    Begin();
    Start("phone", 0, PlayTo(46));
    StartOffline("tablet",
                 [](TestGame& game)
                 {
                     DataManager::m_DataCurrency().CurrentGem(15);
                     game.Seconds(30);
                     EXPECT_FALSE(ConfirmLogin::Instance);
                     EXPECT_EQ(Map().Level(), 46);
                     EXPECT_EQ(Gems(), 10);
                 });
}

TEST_F(Devices, WhoHasWonEndlessLevelsMeanwhileIsAsked)
{
    Begin();
    Start("phone", 0, PlayTo(46));
    StartOffline("tablet",
                 [](TestGame& game)
                 {
                     DataManager::m_DataCurrency().TotalPoint(1);
                     EXPECT_TRUE(game.Until([] { return static_cast<bool>(ConfirmLogin::Instance); }, 30));
                 });
}

TEST_F(Devices, TwoPeopleOnOneTabletEachKeepTheirGame)
{
    Start("phone", 0,
          [](TestGame& game)
          {
              Map().Level(60);
              Connect(game);
          });
    for (const int sister : {4, 45, 75})
        Start("tablet" + std::to_string(sister), 0,
              [sister](TestGame& game)
              {
                  Map().Level(sister);
                  Connect(game);
                  if (sister > 5)
                      game.Tap("server/confirm");
                  game.Seconds(8);
                  EXPECT_EQ(Map().Level(), 60);
                  EXPECT_EQ(DataLoginUtils::HasEarlierGame(), 1);
                  APIServerManager::LogOutFB();
                  game.Seconds(8);
                  EXPECT_EQ(Map().Level(), sister);
                  EXPECT_EQ(DataLoginUtils::HasEarlierGame(), 0);
              });
    Start("phone", 0,
          [](TestGame& game)
          {
              game.Seconds(8);
              EXPECT_EQ(Map().Level(), 60);
          });
}

TEST_F(Devices, AGuestsGameWaitsForHimThoughHisNewOneWasCutShort)
{
    Start("phone", 0,
          [](TestGame& game)
          {
              Map().Level(60);
              Connect(game);
          });
    Start("tablet", 0,
          [](TestGame& game)
          {
              Map().Level(4);
              Connect(game);
              const int account = DataLoginUtils::SyncUserId();
              APIServerManager::LogOutFB();
              EXPECT_TRUE(game.Until(
                  [account]
                  {
                      const int player = DataLoginUtils::SyncUserId();
                      return player != 0 && player != account;
                  }));
              game.Frames();
              EXPECT_EQ(Map().Level(), 1); // the server has answered, and the map is still loading
              raise(SIGKILL);
          });
    Start("tablet", 0,
          [](TestGame& game)
          {
              game.Seconds(8);
              EXPECT_EQ(Map().Level(), 4);
          });
}

TEST_F(Devices, WhatWasPaidForStaysThoughItComesDuringTheLogout)
{
    Start("phone", 0,
          [this](TestGame& game)
          {
              Connect(game);
              StandInShop::answer = StandInShop::Answer::Late;
              IAPController::DoInit();
              game.Seconds(1);
              PackSale{.pack = NoAdsManager::Packs().front()}.Buy();
              game.Seconds(8);
              server.Delay("user_sync_data", 2);
              APIServerManager::LogOutFB();
              game.Seconds(1);
              StandInShop::TellOpenOrders();
              game.Seconds(10);
              EXPECT_FALSE(IsQuiet());
              Connect(game);
              EXPECT_TRUE(IsQuiet());
          });
}

TEST_F(Devices, ARushPaysItsChestsOnceForAll)
{
    pause = 4 * 60 * 60;
    const auto claim = [](TestGame& game)
    {
        game.Seconds(8);
        if (!EventEmergencyRushManager::CanClaimGift())
            return;
        UIController::InitUIEventEmergencyRush();
        for (int chest = 0; chest < 2; ++chest)
        {
            game.Until([&game] { return game.CanTap("UIIAPReward/claim/button"); }, 20);
            game.Tap("UIIAPReward/claim/button");
            game.Seconds(3);
        }
        game.Seconds(8);
    };
    const auto look = [](TestGame& game)
    {
        game.Seconds(3);
        UIController::InitUIEventEmergencyRush();
        game.Seconds(5);
    };
    Begin();
    Start("phone", 0,
          [&](TestGame& game)
          {
              server.Ask("set_rush", {{"id", "700"}, {"type", "1"}, {"hours", "-1 -1 20 60"}});
              EventEmergencyRushManager::GetData();
              look(game);
              EventEmergencyRushManager::AddScore(20000);
              EventEmergencyRushManager::PushScore();
              game.Seconds(8);
              APIServerManager::LogOutFB();
              game.Seconds(8);
          });
    Start("tablet", 0, look);
    pause = 10 * 60 * 60; // it is over
    Start("phone", 0,
          [&](TestGame& game)
          {
              Connect(game);
              const int before = Gems();
              claim(game);
              EXPECT_EQ(Gems() - before, 140);
          });
    for (const char* const device : {"tablet", "laptop", "phone"})
        Start(device, 0,
              [&](TestGame& game)
              {
                  if (DataLoginUtils::SyncLoginType() != LoginType::Account)
                      Connect(game);
                  claim(game);
                  EXPECT_EQ(Gems(), 150) << device;
              });
}

TEST_F(Devices, ARushThatIsOverByTheDevicesClockPaysNothingYet)
{
    Begin();
    Start("phone", 0,
          [&](TestGame& game)
          {
              server.Ask("set_rush", {{"id", "700"}, {"type", "1"}, {"hours", "-1 -1 20 60"}});
              EventEmergencyRushManager::GetData();
              game.Seconds(1);
              EventEmergencyRushManager::JoinGroup();
              game.Seconds(1);
              EventEmergencyRushManager::AddScore(300);
              EventEmergencyRushManager::PushScore();
              game.Seconds(8);
          });
    StartOffline("phone",
                 [](TestGame& game)
                 {
                     ASSERT_FALSE(EventEmergencyRushManager::CanShowEvent());
                     EXPECT_FALSE(EventEmergencyRushManager::CanClaimGift());
                     game.Seconds(20); // now the server has told the time
                     EXPECT_TRUE(EventEmergencyRushManager::CanClaimGift());
                 });
}

TEST_F(Devices, RacePointsCountOnceWhereverTheyWait)
{
    constexpr const char* kPush = "event_racing_add_multi";
    pause = 3 * 60 * 60;
    const auto win = [](int points)
    {
        EventRacingManager::AddScore(RaceScore::MedicineServed, points);
        EventRacingManager::PushScore();
    };
    const auto score = [](TestGame& game)
    {
        EventRacingManager::GetLeaderBoard({});
        game.Seconds(1);
        const int rank = EventRacingManager::Rank();
        return rank == 0 ? 0 : EventRacingManager::ListItemLeaderBoard.at(static_cast<std::size_t>(rank - 1)).score;
    };
    Begin();
    Start("phone", 0,
          [&](TestGame& game)
          {
              game.Seconds(3);
              EventRacingManager::JoinGroup();
              game.Seconds(1);
              win(100);
              NetworkLink::SetByHand(false);
              win(60);
              game.Seconds(8);
              NetworkLink::SetByHand(true);
              game.Seconds(20);
              EXPECT_EQ(EventRacingManager::ERScoreNeedPush(), 0) << "nobody has opened the race";
              server.Fault(kPush, "503", 50);
              win(7);
              game.Seconds(8);
          });
    server.Kill();
    server.Start();
    Start("tablet", 0,
          [&](TestGame& game)
          {
              game.Seconds(8);
              win(40);
              game.Seconds(8);
              EXPECT_EQ(score(game), 207);
          });
    StartOffline("phone",
                 [&](TestGame& game)
                 {
                     EXPECT_EQ(EventRacingManager::ERScoreNeedPush(), 7);
                     EventRacingManager::PushScore();
                     game.Seconds(1);
                     EXPECT_EQ(score(game), 207);
                 });
}

TEST_F(Devices, WhoComesAfterALogoutNeedsNoLevelToConnect)
{
    Begin();
    Start("laptop", 0,
          [](TestGame& game)
          {
              Connect(game);
              TutorialManage::isOff = false;
              MapChain::Only({MapStep::CanConnectAfterLogout, MapStep::CheckShowTutorialFirstTimeOpenGame});
              APIServerManager::LogOutFB();
              ASSERT_TRUE(game.Until([&game] { return game.CanTap("btnLogin"); }, 20));
              EXPECT_EQ(Map().Level(), 1);
              game.Tap("btnLogin");
              EXPECT_TRUE(game.Until([] { return Map().Level() == 45; }, 10));
          });
}
