/*
 * Turns collected keys into gifts. The number of boxes opened so far picks the goal from the
 * table, and the keys of the current world map are measured against it. Take draws a bundle, adds
 * boosters, takes the keys, moves on to the next goal and saves the gifts before it returns them
 * for showing.
 */
#include "map/KeyBox.h"

#include "core/Random.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "foundation/TYPE_ECONOMY.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/TableRewardConfig.h"

namespace
{
constexpr SavedText kFirstTaken{"FirstTimeClaimGift"};
constexpr const char* kTaken = "OK";

const std::vector<int>& Goals()
{
    return GameConfigManager::Instance->tableConfigBoxReward.KeyGameWin.Goal;
}

std::size_t Number()
{
    const int opened = std::max(DataManager::m_DataCurrency().TotalBoxKey(), 0);
    // With goals 3, 5 and 8, no opened box gives index 0, and 7 opened ones still give index 2.
    // Without goals size() - 1 wraps round, so Goal tests for that before it uses the index.
    return std::min(static_cast<std::size_t>(opened), Goals().size() - 1);
}

DataWorldmap& Worldmap()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
}

// The first box always has the first bundle, later ones any that fits the player's level.
ConfigRewardData DrawBundle()
{
    std::vector<ConfigRewardData> bundles = GameConfigManager::Instance->tableRewardConfig.KeyReward;
    if (!bundles.empty() && kFirstTaken() != kTaken)
    {
        kFirstTaken(kTaken);
        return bundles.front();
    }
    const int boostersFrom = GameConfigManager::Instance->tableLevelUnlockFeature.Level_UnlockBoost_1;
    const auto hasBoosters = [](const ConfigRewardData& bundle) { return bundle.Boost > 0; };
    // Bundles with boosters are dropped below that level, except where nothing would be left to
    // draw from.
    if (GameData::OnGetLevel() < boostersFrom && !std::ranges::all_of(bundles, hasBoosters))
        std::erase_if(bundles, hasBoosters);
    return bundles.empty() ? ConfigRewardData() : Random::Pick(bundles);
}

// Different ones that the player knows already; fewer when there aren't enough.
void AddBoosters(int count, std::vector<GameRewardItem>& gifts)
{
    constexpr int kNever[] = {4, 5}; // patience and unlimited hearts
    std::vector<int> rewards;
    for (const auto& [id, booster] : SharedTables::dictBooster)
        if (booster.LevelUnlock <= GameData::OnGetLevel() && std::ranges::find(kNever, id) == std::end(kNever))
            rewards.push_back(booster.ID_Reward);
    Random::Shuffle(rewards);
    // Cutting the shuffled list gives different boosters: a count of 2 with 5 known takes two of
    // them, a count of 9 takes all 5.
    rewards.resize(std::min(rewards.size(), static_cast<std::size_t>(std::max(count, 0))));
    for (const int reward : rewards)
        gifts.push_back({static_cast<REWARD_TYPE>(reward), 1});
}
}

int KeyBox::Goal()
{
    return Goals().empty() ? 0 : Goals().at(Number());
}

bool KeyBox::IsFull()
{
    return Goal() > 0 && Worldmap().TotalKeys() >= Goal();
}

// Doesn't ask IsFull itself, so the caller has to.
std::vector<GameRewardItem> KeyBox::Take()
{
    const ConfigRewardData bundle = DrawBundle();
    std::vector<GameRewardItem> gifts;
    if (bundle.Coin > 0)
        gifts.push_back({REWARD_TYPE::COIN, bundle.Coin});
    if (bundle.Gem > 0)
        gifts.push_back({REWARD_TYPE::GEM, bundle.Gem});
    AddBoosters(bundle.Boost, gifts);

    // The keys go before the box count rises, because Goal depends on that count. With goals 3 and
    // 5 and 4 keys, 1 key is left; the other way round 5 would be taken.
    Worldmap().TotalKeys(Worldmap().TotalKeys() - Goal());
    // Stops at the last goal, which then holds for later boxes too.
    if (Number() + 1 < Goals().size())
        DataManager::m_DataCurrency().TotalBoxKey(static_cast<int>(Number()) + 1);
    GameUtils::SaveListGameRewardItem(gifts, "Reward_StarHos", TYPE_ECONOMY::EARN, "Reward_Rank0", false);
    return gifts;
}
