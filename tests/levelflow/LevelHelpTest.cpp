#include "LevelPlayer.h"
#include "RunningLevel.h"
#include "data/DataIAP.h"
#include "data/PurchaseKeys.h"
#include "foundation/GameConfigManager.h"
#include "foundation/LevelKind.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"
#include "gameplay/TableDontGiveUp.h"
#include "levelflow/GameLoseController.h"
#include "levelflow/GameWinController.h"
#include "levelflow/LuckyBar.h"
#include "levelflow/NeedMoreController.h"
#include "map/MapChain.h"
#include "net/NetworkLink.h"
#include "offers/OfferController.h"
#include "offers/OfferPack.h"
#include "offers/TableRewardDontGiveUp.h"
#include "services/AdvertPanel.h"
#include "services/MaxController.h"
#include "store/BuyBoostController.h"
#include "store/IAPController.h"
#include "store/StoreSmallController.h"

namespace
{
constexpr int kTimedLevel = 9, kNobodyLeaves = 13, kNoTrash = 16, kPatientsLevel = 8;
constexpr int kNobodyLeavesLater = 23, kNoTrashLater = 26;
constexpr const char *kAlone = "UINeedMore/window/one/oneBuy", *kBesideAdvert = "UINeedMore/window/two/twoBuy",
                     *kAdvert = "UINeedMore/window/watch/film", *kPack = "UINeedMore/window/revive/pack/price";

// Somebody who is about to lose a level.
class LevelHelpOffer : public RunningLevel
{
protected:
    void Lose(int level)
    {
        OpenLevel(level);
        if (level == kTimedLevel)
            GameController::Instance->TimePlay = 0.1f;
        GameSetting::CusOut = GameSetting::hadCusOut = level == kNobodyLeaves;
        GameSetting::CusTrash = level == kNoTrash;
        if (level == kPatientsLevel)
            GameSetting::CusOutOrder = GameSetting::Cus;
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(NeedMoreController::Instance); }, 5));
        Play(1);
        EXPECT_FALSE(GameSetting::LevelRuns());
    }
    static void OwnAll(int count)
    {
        for (const BOOST_TYPE type : {BOOST_TYPE::NMT, BOOST_TYPE::NMC, BOOST_TYPE::NSC})
            Own(type, count);
    }
    static const TableDontGiveUp& Table() { return GameConfigManager::Instance->tableDontGiveUp; }
    void GoOnline()
    {
        NetworkLink::SetByHand(true);
        MaxController::Instance->DoInit();
        Play(0.1);
    }
};

struct Kind
{
    int level;
    BOOST_TYPE booster;
};
}

TEST_F(LevelHelpOffer, TakesABoosterFirstAndTheLevelGoesOn)
{
    for (const Kind kind : {Kind{kTimedLevel, BOOST_TYPE::NMT},
                            {kPatientsLevel, BOOST_TYPE::NMC},
                            {kNobodyLeaves, BOOST_TYPE::NSC},
                            {kNoTrash, BOOST_TYPE::NSC}})
    {
        OwnAll(2);
        Currency().CurrentGem(100);
        Lose(kind.level);
        Tap(kAlone);
        Play(1);
        EXPECT_TRUE(GameSetting::LevelRuns()) << kind.level;
        EXPECT_FALSE(NeedMoreController::Instance);
        EXPECT_EQ(Currency().GetBoost(kind.booster), 1);
        EXPECT_EQ(Currency().CurrentGem(), 100);
        EXPECT_FALSE(GameSetting::CusOut || GameSetting::CusTrash || GameSetting::hadCusOut);
    }
}

TEST_F(LevelHelpOffer, TellsWhatIsMissing)
{
    OpenLevel(kTimedLevel);
    GameSetting::GoalLevel = 3;
    for (const auto& [type, words] : {std::pair{GoalType::Coins, "Coins still missing: 3"},
                                      {GoalType::Orders, "3 more to heal!"},
                                      {GoalType::Smiles, "Smiles still missing: 3"}})
    {
        GameSetting::Type = type;
        GameController::Instance->ShowDontGiveUp(DGU_TYPE::NMT);
        EXPECT_EQ(NeedMoreController::Instance->txtContent->Text(), words);
        NeedMoreController::Instance->OnHide(true);
    }
}

// Between the last second and the offer.
TEST_F(LevelHelpOffer, NoBoosterIsSpentOrSoldOnceTheLevelStandsStill)
{
    for (const int owned : {3, 0})
    {
        OpenLevel(kTimedLevel);
        Own(BOOST_TYPE::Freeze, owned);
        GameController::Instance->TimePlay = 0.1f;
        ASSERT_TRUE(game.Until([] { return !GameSetting::LevelRuns(); }, 5));
        ASSERT_FALSE(NeedMoreController::Instance);
        game.Tap("UIGameplay/boosters/freeze");
        EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::Freeze), owned);
        EXPECT_FALSE(GameSetting::isUsingFreeze);
        EXPECT_FALSE(BuyBoostController::Instance);
    }
}

TEST_F(LevelHelpOffer, CanStillWinTheLevel)
{
    OwnAll(1);
    Lose(kTimedLevel);
    Tap(kAlone);
    GameController::Instance->TimePlay = 90;
    LevelPlayer(game, kAttentive).GoOn();
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 10));
}

TEST_F(LevelHelpOffer, TakesGemsNextAndTheStoreLast)
{
    OwnAll(0);
    Currency().CurrentGem(Table().NMT.PriceGem - 1);
    Lose(kTimedLevel);
    Tap(kAlone);
    Play(1);
    ASSERT_TRUE(StoreSmallController::Instance);
    StoreSmallController::Instance->OnClickBtnClose();
    Play(1);

    Currency().CurrentGem(Table().NMT.PriceGem);
    Tap(kAlone);
    Play(0.5);
    EXPECT_EQ(Currency().CurrentGem(), 0);
    EXPECT_NEAR(GameController::Instance->TimePlay, Table().NMT.indexGem, 1);
}

TEST_F(LevelHelpOffer, ClosingItLosesTheLevel)
{
    Lose(kTimedLevel);
    Tap("UINeedMore/window/close");
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(GameLoseController::Instance); }, 5));
}

// What was missing is what the offer on the map brings then.
TEST_F(LevelHelpOffer, OnTheMapAPackFollowsThatFitsTheLoss)
{
    const struct
    {
        int level, kind;
    } cases[] = {{kNoTrashLater, 5}, {kNobodyLeavesLater, 6}};
    MapChain::Only({MapStep::CanAutoShowDontGiveUp});
    for (const auto& [level, kind] : cases)
    {
        GameSetting::streakLoseDontGiveUp1 = GameSetting::LevelStreakLose = 0;
        DataManager::GetDataModel().iap.SetInt(DataKey::IAPKey::DontGiveUpShowed, 0);
        OpenLevel(level);
        GameSetting::CusOut = kind == 6;
        GameSetting::CusTrash = kind == 5;
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(NeedMoreController::Instance); }, 5));
        Play(1);
        Tap("UINeedMore/window/close");
        Tap("UIGameLose/window/again");
        Tap("UISellectLevel/window/close");
        const auto offer = []
        { return UIController::Instance->GetActiveUIPopup("Prefabs/UI/Map/UIDontGiveUp").As<OfferController>(); };
        ASSERT_TRUE(game.Until([&] { return static_cast<bool>(offer()); }, 30)) << level;
        const auto& extra = GameConfigManager::Instance->tableRewardDontGiveUp.datas.at(kind - 1).Rewards;
        const auto& sold = offer()->packs.at(0)->data.Rewards;
        EXPECT_TRUE(std::ranges::equal(extra, std::span(sold).last(extra.size()))) << level;
        offer()->OnHide(true);
        Play(1);
    }
}

TEST_F(LevelHelpOffer, APackHelpsWhoCanPayNeither)
{
    GoOnline();
    StandInShop::answer = StandInShop::Answer::Bought;
    IAPController::DoInit();
    OwnAll(0);
    Currency().CurrentGem(0);
    Lose(kTimedLevel);
    const int coins = Map().CurrentCoin();
    Tap(kPack);
    Tap("UIIAPReward/claim/button");
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 10));
    EXPECT_NEAR(GameController::Instance->TimePlay, Table().NMT.indexGem, 1);
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::NMT), 1);
    EXPECT_GT(Map().CurrentCoin(), coins);

    GameController::Instance->TimePlay = 0.1f; // the booster pays now
    game.Until([] { return static_cast<bool>(NeedMoreController::Instance); }, 5);
    Play(1);
    EXPECT_FALSE(game.CanTap(kPack));
}

TEST_F(LevelHelpOffer, APackThatIsPaidLateComesAfterARestart)
{
    GoOnline();
    StandInShop::answer = StandInShop::Answer::Late;
    IAPController::DoInit();
    OwnAll(0);
    Currency().CurrentGem(0);
    Lose(kTimedLevel);
    Tap(kPack);
    Play(1);
    EXPECT_FALSE(GameSetting::LevelRuns());
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::NMT), 0);
    IAPController::Instance->Object()->Destroy();
    GameObject::Create("IAPController")->Add<IAPController>();
    IAPController::DoInit();
    Play(1);
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::NMT), 1);
}

TEST_F(LevelHelpOffer, AnAdvertHelpsOnceALevelAndOnlyWhoLacksGems)
{
    GoOnline();
    OwnAll(0);
    Lose(kTimedLevel);
    ASSERT_TRUE(game.CanTap(kBesideAdvert));
    Tap(kAdvert);
    Play(0.5);
    Tap("AdvertPanel/panel/close"); // too early
    Play(0.5);
    EXPECT_FALSE(GameSetting::LevelRuns());

    Tap(kAdvert);
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 20));
    EXPECT_NEAR(GameController::Instance->TimePlay, Table().NMT.AdsIndex, 1);

    GameController::Instance->TimePlay = 0.1f;
    game.Until([] { return static_cast<bool>(NeedMoreController::Instance); }, 5);
    Play(1);
    EXPECT_TRUE(game.CanTap(kAlone));
    EXPECT_FALSE(game.CanTap(kAdvert));

    Interface().ClearAllPopWindows();
    GameConfigManager::Instance->tableDontGiveUp.NMT.NumAdsNonePurchaser = 2; // a day
    Lose(kTimedLevel);
    Tap(kAdvert);
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 20));
    Lose(kTimedLevel);
    EXPECT_FALSE(game.CanTap(kAdvert));
}

TEST_F(LevelHelpOffer, AnAdvertMultipliesTheCoinsOfAWonLevel)
{
    for (const int bar : {0, 1})
    {
        GameConfigManager::Instance->tableGameConfig.ControlGameWin_ABTest = bar;
        GameConfigManager::Instance->tableConfigBoxReward.GameWin.ResetTime = 0;
        GoOnline();
        OpenLevel(kPatientsLevel);
        GameSetting::CoinCusFinish = 101;
        const int before = Map().CurrentCoin();
        GameController::Instance->CheatGamewin();
        const int paid = Map().CurrentCoin() - before;
        const std::string advert =
            bar == 0 ? "UIGameWin/window/buttons/moreForAdvert" : "UIGameWin/window/lucky/adverts";
        game.Until([&] { return game.CanTap(advert); }, 15);
        Tap(advert);
        game.Until([] { return static_cast<bool>(AdvertPanel::Instance); }, 5);
        Tap("AdvertPanel/panel/close"); // too early: all buttons work again
        Play(0.5);
        EXPECT_TRUE(game.CanTap(bar == 0 ? "UIGameWin/window/buttons/next" : "UIGameWin/window/lucky/noThanks"));
        Tap(advert);
        game.Until([] { return GameWinController::Instance->watchedAds; }, 20);

        const float factor = bar == 0 ? 2 : GameWinController::Instance->advert->bar->Factor();
        EXPECT_EQ(Map().CurrentCoin() - before, static_cast<int>(static_cast<float>(paid) * factor)) << factor;
        EXPECT_EQ(DataManager::GetDataModel().common.GetInt(DataKey::CommonKey::GameWinAdsCount), bar + 1);
        GameWinController::Instance->OnClickBtnContinue();
        game.Until([] { return !GameWinController::Instance; }, 20);
    }
}
