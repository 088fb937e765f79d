#include "foundation/GameRewards.h"
#include "foundation/SharedTables.h"
#include "foundation/TableGameConfig.h"
#include "offers/TablePickOneOffer.h"
#include "store/RunningStore.h"
#include "store/TableStore.h"

namespace
{
// What packs are worth by the store's own prices, for the tier of buyers whose catalogue is open.
class PackValue : public RunningStore
{
protected:
    // That the same money buys.
    static float GemsFor(float dollars)
    {
        float rate = 0;
        for (const StoreItemData& pack : Catalogue().Gem)
            if (pack.Price <= dollars)
                rate = std::max(rate, static_cast<float>(pack.ListReward[0]) / pack.Price);
        return rate * dollars;
    }
    static float GemsFor(const GameRewardItem& reward)
    {
        const auto count = static_cast<float>(reward.quantity);
        if (reward.type == REWARD_TYPE::GEM)
            return count;
        if (reward.type == REWARD_TYPE::COIN)
            return count / static_cast<float>(GameConfigManager::Instance->tableGameConfig.convert_GemToCoin);
        if (reward.type == REWARD_TYPE::NO_ADS)
            return GemsFor(Catalogue().NoAds[0].Price);
        if (reward.type == REWARD_TYPE::INFINITY_HEART)
        {
            float least = std::numeric_limits<float>::max();
            for (const StoreItemData& pack : Catalogue().Heart)
                least = std::min(least, static_cast<float>(pack.PriceGem) *
                                            std::ceil(count / static_cast<float>(pack.ListReward[0])));
            return least;
        }
        for (const auto& [id, booster] : SharedTables::dictBooster)
            if (booster.ID_Reward == static_cast<int>(reward.type))
                return count * static_cast<float>(booster.Price);
        return 0;
    }
    static void Check(const std::string& name, float price, int sale, int bonus,
                      const std::vector<GameRewardItem>& rewards)
    {
        float worth = 0;
        for (const GameRewardItem& reward : rewards)
            worth += GemsFor(reward);
        const float paid = GemsFor(price);
        EXPECT_LE(paid, worth * static_cast<float>(100 - sale) / 100) << name << " for " << price;
        EXPECT_LE(paid * static_cast<float>(100 + bonus) / 100, worth) << name << " for " << price;
    }
};
}

TEST_F(PackValue, IsWhatTheBadgeSays)
{
    for (const float spent : {0.f, 5.f, 50.5f}) // one for each tier
    {
        GameSetting::TotalBuyIAP(spent);
        GameConfigManager::Instance->tableStore = TableStore::LoadLocalCfg();
        const TableStore& store = Catalogue();
        for (const auto* const shelf : {&store.Pack, &store.PackCoin, &store.StarterPack, &store.SpecialOffer,
                                        &store.GreatDeals, &store.NewBeginning, &store.NeverGiveUp, &store.DontGiveUp,
                                        &store.NoAds, &store.PickOne, &store.HolidayOffer_1, &store.HolidayOffer_2})
            for (const StoreItemData& pack : *shelf)
                if (pack.Sale > 0 || pack.Bonus > 0)
                    Check(pack.Name, pack.Price, pack.Sale, pack.Bonus, pack.Rewards);
        for (const ItemPickOneOffer& pack : GameConfigManager::Instance->tableRewardPickOneOffer.datas)
            Check(pack.Name, pack.Price, pack.Sale, pack.Bonus, pack.Rewards);
    }
}

TEST_F(PackValue, OfAllThreePicksTogetherIsThatOfEach)
{
    const auto& packs = GameConfigManager::Instance->tableRewardPickOneOffer.datas;
    std::vector<GameRewardItem> each;
    for (std::size_t i = 0; i + 1 < packs.size(); ++i)
        each = GameRewards::TotalGameReward(std::move(each), packs[i].Rewards);
    for (const GameRewardItem& reward : each)
        EXPECT_EQ(QuantityOf(reward.type, packs.back().Rewards), reward.quantity) << EnumText(reward.type);
}

TEST_F(PackValue, OfCoinsIsTheSameEverywhere)
{
    const int rate = GameConfigManager::Instance->tableGameConfig.convert_GemToCoin;
    for (const StoreItemData& pack : Catalogue().Coin)
        EXPECT_EQ(pack.ListReward[0], pack.PriceGem * rate) << pack.Name;
    for (const StoreItemData& pack : Catalogue().PackCoin)
        EXPECT_NEAR(pack.ListReward[0], GemsFor(pack.Price) * static_cast<float>(rate), 100) << pack.Name;
}
