#include "hospital/UpgradeController.h"

#include "../map/RunningMap.h"
#include "core/World.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TYPE_ECONOMY.h"
#include "gameplay/GameController.h"
#include "gameplay/LevelPreparation.h"
#include "hospital/UiUpgradeGrBtn.h"
#include "hospital/UpgradeAdverts.h"
#include "hospital/UpgradePatienceItem.h"
#include "levelflow/GameWinController.h"
#include "levelflow/SellectLevel.h"
#include "net/NetworkLink.h"
#include "popups/TopbarManager.h"
#include "services/MaxController.h"

namespace
{
class UpgradeScreen : public RunningMap
{
protected:
    static constexpr const char* kTray = "UIUpgrade1/view/content/people/nurses/nurse/open/buy";

    void OpenScreen(int level, int coins = 0)
    {
        SetLevel(level);
        DataManager::AddWorldmapCoin(1, coins, "", "", TYPE_ECONOMY::EARN, true);
        OpenMap();
        Tap("btnPlay");
        game.Until([] { return static_cast<bool>(UpgradeController::Instance); });
        Play(1);
    }
    void Tap(const std::string& name)
    {
        game.Until([&] { return game.CanTap(name); }, 10);
        game.Tap(name);
    }
    void WatchAdvert(int id)
    {
        Tap("UIUpgrade1/boosts/boost" + std::to_string(id) + "/free");
        Play(10);
    }
    static DataCommon& Common() { return DataManager::GetDataModel().common; }
};
}

TEST_F(UpgradeScreen, OneTapBuysOneRankForTheNextLevel)
{
    OpenScreen(3, 800);
    Tap(kTray);
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), 650);
    EXPECT_EQ(GameData::GetNumTray(), 2);
    Tap("UIUpgrade1/play");
    Tap("UISellectLevel/window/buttons/play");
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 20));
    EXPECT_FALSE(UpgradeController::Instance);
}

TEST_F(UpgradeScreen, ADoubleTapNeitherPassesItNorOpensWhatLiesBelow)
{
    SetLevel(15);
    OpenMap();
    for (const auto& [button, below] :
         {std::pair{"btnPlay", "UIUpgrade1/play"}, {"UIUpgrade1/back", "UIMapButtons/bottom/btnDevice"}})
    {
        Tap(button);
        for (int frame = 0; frame < 25; ++frame)
        {
            game.Frames();
            EXPECT_FALSE(game.CanTap(below)) << button << ", frame " << frame;
        }
        EXPECT_TRUE(game.Until([&] { return game.CanTap(below); }, 2)) << button;
        Play(1);
    }
}

TEST_F(UpgradeScreen, LeadsToTheNextBestChoice)
{
    constexpr const char* kBeds = "UIUpgrade1/view/content/machines/type1/device/open/buy";
    constexpr const char* kMachines = "UIUpgrade1/tabs/tab2";
    OpenScreen(15, 800);
    Tap(kTray);
    Play(2);
    EXPECT_TRUE(game.CanTap(kTray));  // a second tap at this place must not buy something else
    EXPECT_FALSE(game.CanTap(kBeds)); // among the machines, far to the right
    const auto notice = UpgradeController::Instance->tabs->notices.at(1);
    EXPECT_TRUE(notice->Active());
    Tap(kMachines);
    Play(1);
    EXPECT_TRUE(game.CanTap(kBeds));
    EXPECT_FALSE(notice->Active());
}

TEST_F(UpgradeScreen, PointsAtTheBestChoiceOnceItCanBePaid)
{
    for (const int coins : {0, 800})
    {
        OpenScreen(15, coins);
        Play(2);
        const auto popup = UpgradeController::Instance->Object();
        const auto last = popup->Child(popup->ChildCount() - 1); // which lies over everything
        EXPECT_EQ(last->Name() == "hand" && last->Active(), coins > 0);
        Tap("UIUpgrade1/back");
        Play(2);
    }
}

TEST_F(UpgradeScreen, EachStepOfAComfortSaysWhatItAdds)
{
    OpenScreen(20, 800);
    const auto comforts = World::FindAll<UpgradePatienceItem>();
    const auto magazines = *std::ranges::find(comforts, 2, [](const auto& item) { return item->upgrade.data.ID; });
    for (const int rank : {1, 2})
    {
        ASSERT_EQ(magazines->upgrade.Rank(), rank);
        EXPECT_EQ(magazines->Get<UpgradeCard>()->txtUpgradeInfo2->Text(), "3 seconds more");
        magazines->UpgradeItem();
    }
}

TEST_F(UpgradeScreen, ATabIsStrongerThanTheFirstGlide)
{
    SetLevel(15);
    OpenMap();
    Tap("btnPlay");
    game.Until([] { return static_cast<bool>(UpgradeController::Instance); });
    Play(0.1);
    game.Tap("UIUpgrade1/tabs/tab4");
    Play(2);
    EXPECT_GT(UpgradeController::Instance->scrollRect->Position().x, 0.9f);
}

TEST_F(UpgradeScreen, WhoHasTooLittleKeepsIt)
{
    OpenScreen(3, 149);
    Tap(kTray);
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), 149);
    EXPECT_EQ(GameData::GetNumTray(), 1);
}

TEST_F(UpgradeScreen, AFewGemsPayForTheCoinsThatAreMissing)
{
    DataManager::m_DataCurrency().AddGem(5, TYPE_ECONOMY::EARN, "", "", false);
    OpenScreen(3, 100);
    Tap(kTray);
    Tap("UIStoreAISmall/root/window/convert/swap");
    EXPECT_EQ(GameData::GetNumTray(), 2);
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), 0);
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 4);
    Play(2);
    EXPECT_TRUE(game.CanTap("UIUpgrade1/play"));
    EXPECT_EQ(TopbarManager::Instance->topbarStates.size(), 1U);
}

TEST_F(UpgradeScreen, LeadsBackToWhereItWasOpened)
{
    OpenScreen(3);
    game.Back();
    Play(1);
    EXPECT_FALSE(UpgradeController::Instance);
    EXPECT_TRUE(game.CanTap("btnPlay"));

    Tap("btnPlay");
    game.Tap("UIUpgrade1/play"); // a double click
    EXPECT_TRUE(game.CanTap("UIUpgrade1/back"));
    Play(0.5);
    EXPECT_FALSE(SellectLevel::Instance);
    Tap("UIUpgrade1/play");
    Tap("UISellectLevel/window/buttons/upgrade");
    Tap("UIUpgrade1/back");
    Play(1);
    Tap("UISellectLevel/window/buttons/play");
    EXPECT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 20));
}

TEST_F(UpgradeScreen, AnAdvertHelpsInOneLevel)
{
    NetworkLink::SetByHand(true);
    MaxController::Instance->DoInit();
    OpenScreen(15);
    WatchAdvert(4);
    EXPECT_EQ(GameSetting::MoreAdsCoinEarning, 100);
    EXPECT_EQ(Common().GetInt("CointAdsCoinEarning"), 1);  // of those that a day allows
    EXPECT_FALSE(game.CanTap("UIUpgrade1/boosts/boost1")); // one at a time
    UpgradeAdverts::Clear();
    UpgradeAdverts::Load(); // as when the game starts anew
    EXPECT_EQ(GameSetting::MoreAdsCoinEarning, 100);

    Tap("UIUpgrade1/play");
    Tap("UISellectLevel/window/buttons/play");
    game.Until([] { return GameSetting::LevelRuns(); }, 20);
    const int before = DataManager::GetWorldmapCoin(1);
    GameController::Instance->CheatGamewin();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 10));
    const auto paid = [&]
    { return DataManager::GetWorldmapCoin(1) - before - GameWinController::Instance->TotalCoinEarn; };
    EXPECT_EQ(paid(), 100); // also if he never taps "Next"
    GameWinController::Instance->MultiplyCoins(2);
    EXPECT_EQ(paid(), 200);
    const int coins = DataManager::GetWorldmapCoin(1);
    Tap("UIGameWin/window/buttons/next");
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), coins);
    EXPECT_EQ(GameSetting::MoreAdsCoinEarning, 0);
}

TEST_F(UpgradeScreen, AnAdvertWaitsForItsLevelAndEndsWithItsLoss)
{
    NetworkLink::SetByHand(true);
    MaxController::Instance->DoInit();
    OpenScreen(15);
    WatchAdvert(4);
    DataManager::m_DataCurrency().CurrentHeart(0);
    Tap("UIUpgrade1/play");
    Tap("UISellectLevel/window/buttons/play");
    EXPECT_EQ(UpgradeAdverts::Chosen(), 4); // no level has begun
    DataManager::m_DataCurrency().CurrentHeart(3);
    Play(1);
    Tap("UILostHeart/window/close");
    Tap("UISellectLevel/window/buttons/play");
    game.Until([] { return GameSetting::LevelRuns(); }, 20);
    EXPECT_EQ(GameSetting::MoreAdsCoinEarning, 100);
    GameController::Instance->CheatGamelose();
    Tap("UIGameLose/window/again");
    game.Until([] { return static_cast<bool>(SellectLevel::Instance); }, 10);
    EXPECT_EQ(GameSetting::MoreAdsCoinEarning, 0);
}

TEST_F(UpgradeScreen, AdvertsOpenOneAfterAnother)
{
    SetLevel(14);
    UpgradeAdverts::Load();
    EXPECT_TRUE(UpgradeAdverts::IsOffered(4));
    Common().SetInt("CountAdsDoctorSpeed", 3); // as often as a day allows
    EXPECT_FALSE(UpgradeAdverts::IsOffered(2));
    EXPECT_TRUE(UpgradeAdverts::IsOffered(3));
    GameSetting::LoadInfoAdsUpgrade_[2].Open = 0;
    EXPECT_TRUE(UpgradeAdverts::IsOffered(1));
    EXPECT_FALSE(UpgradeAdverts::IsOffered(3));
}
