#include "OwnDevices.h"
#include "data/DataIAP.h"
#include "data/DataLoginUtils.h"
#include "data/PurchaseKeys.h"
#include "offers/NoAdsManager.h"
#include "seasonal/GoldPass.h"
#include "seasonal/SeasonPassManager.h"
#include "server/ConfirmLogin.h"
#include "store/IAPController.h"
#include "store/PackSale.h"

// What somebody has paid for is there on each of his devices, once.

namespace
{
constexpr int kPaid = 10 + 260; // gems: for connecting, and what the pack without adverts holds

struct PaidOnDevices : OwnDevices
{
    static void Buy(TestGame& game, const StoreItemData& pack)
    {
        StandInShop::answer = StandInShop::Answer::Bought;
        IAPController::DoInit();
        game.Seconds(1);
        PackSale{.pack = pack}.Buy();
        game.Seconds(8);
        UIController::Instance->ClearAllPopWindows();
    }
    static bool IsQuiet() { return DataManager::GetDataModel().iap.GetInt(DataKey::IAPKey::NoAds) == 1; }
};
}

TEST_F(PaidOnDevices, WhatWasPaidForIsOnAllWhateverIsPlayedWhere)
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

// The phone bought something, the tablet won levels without a connection: whichever he keeps, he has paid once for it.
TEST_F(PaidOnDevices, WhatWasPaidForComesAlongWithTheOtherGame)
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
TEST_F(PaidOnDevices, AGuestIsAskedUntilHeAnswersAndHasAllThatWasPaidFor)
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

TEST_F(PaidOnDevices, WhatAGuestHasPaidForComesAlongToOneAccountOnly)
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
TEST_F(PaidOnDevices, AnOrderThatTheShopTellsToEachOfThemBringsOnce)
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

TEST_F(PaidOnDevices, WhatWasPaidForDoesNotWaitForTheServer)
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

TEST_F(PaidOnDevices, AGuestsPaymentFollowsHimToAnAccountThatWasKnown)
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

TEST_F(PaidOnDevices, WhatWasPaidForOnBothIsThereThoughTheOtherGameIsTaken)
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

TEST_F(PaidOnDevices, WhatWasPaidForStaysThoughItComesDuringTheLogout)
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
