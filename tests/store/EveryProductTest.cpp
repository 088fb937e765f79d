#include "data/Boosters.h"
#include "data/HeartController.h"
#include "data/PurchaseKeys.h"
#include "offers/PickOneOfferManager.h"
#include "offers/PiggyBankManager.h"
#include "offers/TablePiggyBank.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/GoldPass.h"
#include "seasonal/RunningSeason.h"
#include "seasonal/WeekPacks.h"
#include "store/PackSale.h"

namespace
{
using Answer = StandInShop::Answer;
using Packs = std::vector<StoreItemData>;

// Everything that is sold for money, on the map of a player who has seen season and festival.
class EveryProduct : public RunningSeason
{
protected:
    EveryProduct()
    {
        MapChain::Only({});
        SetLevel(30);
        HaveBought();
        OpenMap();
        PiggyBankManager::Gem(PiggyBankManager::data().Rank2);
        Begin();
    }

    static Packs All()
    {
        const TableStore& store = Catalogue();
        Packs packs{GoldPass::ForSale(1), GoldPass::ForSale(2), PiggyBankManager::Pack()};
        for (const Packs& some :
             {WeekPacks::Outfits(), WeekPacks::Emeralds(), PickOneOfferManager::Packs(), store.Pack, store.Gem,
              store.StarterPack, store.SpecialOffer, store.Revive, store.GreatDeals, store.NewBeginning,
              store.NeverGiveUp, store.DontGiveUp, store.NoAds, store.BonusPass, store.HelloSummer,
              store.HolidayOffer_1, store.HolidayOffer_2, store.PickOne, store.PackCoin})
            packs.insert(packs.end(), some.begin(), some.end());
        return packs;
    }

    // As it was before anything was bought.
    static void Begin()
    {
        HeartController::DeleteKeyCountInfinity();
        HeartController::TimeSecondsInfinityBackup(0);
        DataManager::GetDataModel().iap.SetInt(DataKey::IAPKey::NoAds, 0);
        MonthlyEvents::CheckMonth();
        DataManager::GetDataModel().iap.SetInt(std::to_string(Id()) + "GoldPass_purchased", 0);
        Player().SaveSSPState({.ID = Id(), .ClaimStateFree = {0}, .ShowIntro = 1});
        Festival().SetInt("EmeraldRank_" + std::to_string(Festival().ID()), 0);
        Festival().SetInt("CollectEmerald_" + std::to_string(Festival().ID()), 0);
    }
    static DataFashionWeek& Festival() { return DataManager::GetDataModel().fashionWeek; }

    static std::vector<int> Purse()
    {
        const int lives = HeartController::TimeSecondsInfinityBackup() + HeartController::GetTotalTimeRemainInfinity();
        std::vector<int> purse{Gems(),
                               DataManager::GetDataWorldmap(1).CurrentCoin(),
                               (lives + 59) / 60, // minutes, which have just begun
                               DataManager::GetDataModel().iap.GetInt(DataKey::IAPKey::NoAds),
                               Now().IsGold(),
                               Now().Level,
                               Now().Score,
                               Festival().EmeraldRank(),
                               Festival().GetcollectEmerald()};
        for (const Booster& booster : Boosters::All())
            purse.push_back(DataManager::m_DataCurrency().GetBoost(booster.type));
        return purse;
    }

    void Ask(const StoreItemData& pack, Answer answer)
    {
        StandInShop::answer = answer;
        PackSale{.pack = pack}.Buy();
        Play(0.1);
    }
    void Tell()
    {
        IAPController::AskForOrders();
        Play(0.1);
    }
    void StartAgain()
    {
        IAPController::Instance->Object()->Destroy();
        GameObject::Create("IAPController")->Add<IAPController>();
        IAPController::DoInit();
        Play(0.1);
    }
    // What the purchase has brought.
    template <class Way>
    std::vector<int> Bring(const Way& way)
    {
        Begin();
        std::vector<int> before = Purse();
        way();
        std::vector<int> brought = Purse();
        for (std::size_t i = 0; i < before.size(); ++i)
            brought[i] -= before[i];
        return brought;
    }
    void ExpectToSee(const std::string& what)
    {
        EXPECT_TRUE(game.Until([this] { return !Interface().IsNoActivePopup(); }, 5)) << what << " came without a word";
        Interface().ClearAllPopWindows();
        Play(1);
    }
};
}

TEST_F(EveryProduct, ComesOnceHoweverTheShopAnswers)
{
    const std::vector<int> nothing(Purse().size(), 0);
    for (const StoreItemData& pack : All())
    {
        SCOPED_TRACE(pack.Name + " " + pack.Bundle);
        const auto once = Bring([&] { Ask(pack, Answer::Bought); });
        EXPECT_NE(once, nothing);
        EXPECT_EQ(once[0], QuantityOf(REWARD_TYPE::GEM, pack.Rewards));
        EXPECT_EQ(once[1], QuantityOf(REWARD_TYPE::COIN, pack.Rewards));
        ExpectToSee("at once");

        for (const Answer refusal : {Answer::Cancelled, Answer::Failed})
        {
            EXPECT_EQ(Bring([&] { Ask(pack, refusal); }), nothing);
            ExpectToSee("refused");
        }
        const auto late = [&]
        {
            Ask(pack, Answer::Late);
            const std::string open = Preferences::GetString("StandInShopOrders");
            Tell();
            Preferences::SetString("StandInShopOrders", open);
            Tell();
        };
        EXPECT_EQ(Bring(late), once) << "late, and told twice";
        EXPECT_EQ(Preferences::GetString("StandInShopOrders"), "[]") << "told twice, and still open";
        ExpectToSee("late");

        const auto afterRestart = [&]
        {
            Ask(pack, Answer::Late);
            StartAgain();
        };
        EXPECT_EQ(Bring(afterRestart), once) << "after a restart";
        ExpectToSee("after a restart");
    }
}
