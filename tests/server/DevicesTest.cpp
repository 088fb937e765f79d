#include "OwnDevices.h"
#include "data/DataLoginUtils.h"
#include "data/DataSocial.h"
#include "events/EventEmergencyRushManager.h"
#include "events/EventRacingManager.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassReward.h"
#include "server/ConfirmLogin.h"
#include "server/LoginFBController.h"
#include "server/LoginSteps.h"

#include <nlohmann/json.hpp>

namespace
{
struct Devices : OwnDevices
{
    // In the free presents of the season's first levels.
    static int GemsOfJune(int levels)
    {
        TableSeasonPassReward::TABLE_NAME = "SeasonPass_rewardT6";
        int gems = 0;
        for (const SSPRewardData& row : TableSeasonPassReward::LoadLocalCfg().datas)
            gems += row.Level <= levels ? QuantityOf(REWARD_TYPE::GEM, row.FreeRewards) : 0;
        return gems;
    }
};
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

TEST_F(Devices, WhoseLoginIsRefusedCanLogOut)
{
    Start("phone", 0,
          [](TestGame& game)
          {
              Connect(game);
              DataManager::m_DataSocial().fbToken("expired");
              DataLoginUtils::SyncProgress(""); // older versions didn't note it
          });
    Start("phone", 0,
          [](TestGame& game)
          {
              game.Seconds(20);
              APIServerManager::LogOutFB();
              game.Seconds(8);
              EXPECT_EQ(DataLoginUtils::SyncLoginType(), LoginType::Device);
          });
}

TEST_F(Devices, WhoTakesAGameFromBeforeItsAccountStaysConnected)
{
    Start("phone", 0,
          [this](TestGame& game)
          {
              Map().Level(45);
              game.Seconds(8);
              server.Delay("user_login_by_cloud_username", 1);
              UIController::InitUILoginFB();
              game.Seconds(1);
              game.Tap("btnLogin");
              game.Seconds(0.5);
              server.Fault("user_sync_data", "503", 9); // the connection is gone
              game.Seconds(5);
          });
    server.Kill();
    server.Start();
    Start("tablet", 0,
          [](TestGame& game)
          {
              Map().Level(50);
              Connect(game);
              game.Tap("server/confirm");
              game.Seconds(8);
              EXPECT_EQ(Map().Level(), 45);
          });
    Start("tablet", 0,
          [](TestGame& game)
          {
              game.Seconds(8);
              EXPECT_FALSE(LoginSteps::isSaveOpen);
          });
}

TEST_F(Devices, WhoHasLostHisAccountGetsItBackWithItsNewerGame)
{
    Begin();
    Start("phone", 0, [](TestGame&) { DataManager::m_DataSocial().fbId(""); }); // as older versions left it
    Start("tablet", 0, PlayTo(46));
    Start("phone", 0,
          [](TestGame& game)
          {
              game.Seconds(8);
              APIServerManager::LogOutFB(); // learns that the game has gone on
              game.Seconds(30);
              EXPECT_EQ(Map().Level(), 46);
              EXPECT_FALSE(LoginSteps::isSaveOpen);
          });
}
