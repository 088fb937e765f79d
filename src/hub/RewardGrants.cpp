/*
 * Turns rewards into changes of the player's saved data. Single rewards, typed rewards and lists
 * all end in SaveGameRewardItem, which sends boosters to their own two functions and the rest to
 * Grant. The text and type that explain a change travel along in a Reason, for the economy records
 * and booster tracking. Other methods prepare lists without granting anything: Unpack opens a
 * configured bundle, and InPlaceOfOwned swaps clothes the player has for gems.
 */
#include "foundation/RewardGrants.h"

#include "core/Random.h"
#include "data/Boosters.h"
#include "data/DataFashion.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "data/PurchaseKeys.h"
#include "data/StoredJson.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameRewards.h"
#include "foundation/GameSetting.h"
#include "foundation/TableRewardConfig.h"
#include "map/TopbarMapController.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "services/ByteBrewTracking.h"

namespace
{
// Bundles the arguments that the granting functions pass on. The strings are references, so a
// Reason must not outlive the call that made it; SaveGameRewardItem builds one on the stack and
// nothing here stores it.
struct Reason
{
    const std::string& changeType;
    TYPE_ECONOMY type;
    const std::string& detail;
    bool raiseEvents;
};

void GrantBooster(BOOST_TYPE booster, int quantity, const Reason& reason)
{
    DataManager::m_DataCurrency().AddBoost(booster, reason.changeType, reason.detail, reason.type, quantity,
                                           reason.raiseEvents);
    RewardGrants::TrackEventBoost(EnumText(booster), quantity, reason.type, reason.detail);
}

// Works in seconds where GrantBooster works in pieces: 1800 means half an hour, and the tracked
// change is 1800 too.
void GrantUnlimitedBooster(REWARD_TYPE booster, int seconds, const Reason& reason)
{
    DataManager::m_DataCurrency().AddBoostInfi(booster, reason.changeType, reason.detail, reason.type, seconds,
                                               reason.raiseEvents);
    RewardGrants::TrackEventBoost(EnumText(booster), seconds, reason.type, reason.detail);
}

// With now set, the time is added at once. Otherwise it joins the backup, which adds up: 600
// seconds waiting and 900 more make 1500. Grant passes raiseEvents as now, so a silent grant is
// one that waits.
void GrantUnlimitedLives(int seconds, bool now)
{
    if (now)
        HeartController::AddTimeSecondsInfinity(seconds, true);
    else
        HeartController::TimeSecondsInfinityBackup(HeartController::TimeSecondsInfinityBackup() + seconds);
}

void GrantCards(int count)
{
    const auto& total = DataManager::GetDataWorldmap(GameSetting::IDWorldMap).TotalCard;
    // Called without an argument the field reads, with one it writes, so 7 cards and 3 new ones
    // are saved as 10.
    total(total() + count);
    // The top bar may not exist when a reward is granted; the saved total is right either way, and
    // only the display needs this call.
    if (TopbarMapController::Instance)
        TopbarMapController::Instance->UpdateCard();
}

void GrantKeys(int map, int count)
{
    const auto& total = DataManager::GetDataWorldmap(map).TotalKeys;
    total(total() + count);
}

// As the wardrobe counts them; 0 for what the nurse can't wear.
int KindOfClothes(REWARD_TYPE type)
{
    // Counts on HEAD, BODY, SHOES and ACCESSORY standing together in that order in the enum. HEAD
    // gives 1 and ACCESSORY 4; a value put between them would shift the kinds and unlock the wrong
    // clothes.
    const bool isWorn = type >= REWARD_TYPE::HEAD && type <= REWARD_TYPE::ACCESSORY;
    return isWorn ? 1 + static_cast<int>(type) - static_cast<int>(REWARD_TYPE::HEAD) : 0;
}

// In gems; 0 unless the player has it.
int PriceOfOwned(const GameRewardItem& reward)
{
    const int kind = KindOfClothes(reward.type);
    // For clothes, quantity holds the item's id, not a number of pieces. The kind is tested first,
    // so the wardrobe isn't asked about other rewards.
    if (kind == 0 || DataManager::m_DataFashion().GetFashionData(reward.quantity, kind).Unlock != 1)
        return 0;
    // An owned piece without a table row, or with price 0, counts as not owned for InPlaceOfOwned
    // and stays in the list as it is.
    const TableFashion* const row = ConnectDB::GetTableFashion(kind)->Find(reward.quantity);
    return row ? row->Price : 0;
}

// Handles what isn't a booster. The meaning of quantity depends on the type: an amount for coins
// or gems, seconds for unlimited hearts, an item id for clothes, avatars and frames. A type
// without a case changes nothing.
void Grant(const GameRewardItem& reward, const Reason& reason)
{
    const int quantity = reward.quantity;
    // Map 0 stands for the current world map. Coins and keys are the types that use the result;
    // cards go to the current map whatever the reward says.
    const int map = reward.map_id == 0 ? GameSetting::IDWorldMap : reward.map_id;
    DataModel& model = DataManager::GetDataModel();

    switch (reward.type)
    {
    case REWARD_TYPE::NO_ADS:
        return model.iap.SetInt(DataKey::IAPKey::NoAds, 1);
    case REWARD_TYPE::COIN:
        return DataManager::AddWorldmapCoin(map, quantity, reason.changeType, reason.detail, reason.type,
                                            reason.raiseEvents);
    case REWARD_TYPE::GEM:
        return model.currency.AddGem(quantity, reason.type, reason.changeType, reason.detail, reason.raiseEvents);
    case REWARD_TYPE::HEART:
        return HeartController::AddHeart(quantity, reason.raiseEvents);
    case REWARD_TYPE::INFINITY_HEART:
        return GrantUnlimitedLives(quantity, reason.raiseEvents);
    case REWARD_TYPE::HEAD:
    case REWARD_TYPE::BODY:
    case REWARD_TYPE::SHOES:
    case REWARD_TYPE::ACCESSORY:
        return model.fashion.AddFashion(quantity, KindOfClothes(reward.type));
    case REWARD_TYPE::AVATAR:
        return RewardGrants::SetListUnlockedAvatar(quantity);
    case REWARD_TYPE::FRAME:
        return RewardGrants::SetListUnlockedFrame(quantity);
    case REWARD_TYPE::DECO:
        return GrantCards(quantity);
    case REWARD_TYPE::POINT_SSP:
        return model.seasonPass.AddScore(SeasonPassManager::ID(), quantity, reason.raiseEvents);
    case REWARD_TYPE::RANK_SSP:
        return model.seasonPass.AddLevel(SeasonPassManager::ID(), quantity, reason.raiseEvents);
    case REWARD_TYPE::DOLA:
        return model.currency.AddUSD(quantity, reason.raiseEvents);
    case REWARD_TYPE::KEY:
        return GrantKeys(map, quantity);
    default:
        return;
    }
}

std::vector<int> ReadIds(const char* key)
{
    // The list is kept as JSON text in the common data, under the same key that is given to the
    // loader.
    return StoredJson::Load<std::vector<int>>(key, DataManager::GetDataModel().common.GetString(key));
}

// Reads the whole list, appends and writes it back: 9 added to 2 and 5 is saved as 2, 5, 9.
void AddId(const char* key, int id)
{
    std::vector<int> ids = ReadIds(key);
    ids.push_back(id);
    DataManager::GetDataModel().common.SetString(key, ToText(ids));
}
}

void RewardGrants::SaveGameRewardItem(const GameRewardItem& reward, const std::string& changeType, TYPE_ECONOMY type,
                                      const std::string& detail, bool raiseEvents)
{
    const Reason reason{changeType, type, detail, raiseEvents};
    const auto booster = GameRewards::BoosterOf(reward.type);
    // Timed boosters also have a BoosterOf, so they must be caught first, or their seconds would
    // be added as pieces.
    if (booster && GameRewards::IsTimed(reward.type))
        GrantUnlimitedBooster(reward.type, reward.quantity, reason);
    else if (booster)
        GrantBooster(*booster, reward.quantity, reason);
    else
        Grant(reward, reason);
}

void RewardGrants::SaveGameRewardType(REWARD_TYPE rewardType, int quantity, const std::string& changeType,
                                      TYPE_ECONOMY type, const std::string& detail, bool raiseEvents)
{
    SaveGameRewardItem({rewardType, quantity}, changeType, type, detail, raiseEvents);
}

void RewardGrants::SaveListGameRewardItem(const std::vector<GameRewardItem>& rewards, const std::string& changeType,
                                          TYPE_ECONOMY type, const std::string& detail, bool raiseEvents)
{
    // Zero and negative quantities are passed over. As quantity can also be an id, a piece of
    // clothing, avatar or frame with id 0 isn't granted by way of a list.
    for (const GameRewardItem& reward : rewards)
        if (reward.quantity > 0)
            SaveGameRewardItem(reward, changeType, type, detail, raiseEvents);
}

// Replaces clothes the player already has by their price and grants nothing itself. From 100
// coins, an owned hat worth 20 gems and owned shoes worth 30, the coins stay and one reward of 50
// gems joins them. It must run before the list is saved, since afterwards the new clothes would
// count as owned too.
std::vector<GameRewardItem> RewardGrants::InPlaceOfOwned(const std::vector<GameRewardItem>& rewards)
{
    std::vector<GameRewardItem> others;
    int gems = 0;
    for (const GameRewardItem& reward : rewards)
        if (const int price = PriceOfOwned(reward); price > 0)
            gems += price;
        else
            others.push_back(reward);
    return gems == 0 ? others : GameRewards::TotalGameReward(std::move(others), {{REWARD_TYPE::GEM, gems}});
}

std::vector<int> RewardGrants::GetListUnlockedAvatar()
{
    return ReadIds(DataKey::CommonKey::UnlockedAvatars);
}

std::vector<int> RewardGrants::GetListUnlockedFrame()
{
    return ReadIds(DataKey::CommonKey::UnlockedFrames);
}

// Adds one id to the saved avatars and keeps the earlier ones, in spite of the name.
void RewardGrants::SetListUnlockedAvatar(int idAvatar)
{
    AddId(DataKey::CommonKey::UnlockedAvatars, idAvatar);
}

void RewardGrants::SetListUnlockedFrame(int idFrame)
{
    AddId(DataKey::CommonKey::UnlockedFrames, idFrame);
}

REWARD_TYPE RewardGrants::ConvertBoostTypeToRewardType(BOOST_TYPE boostType)
{
    const Booster* const booster = Boosters::Find(boostType);
    return booster ? booster->reward : REWARD_TYPE::NONE;
}

// Draws one booster at a time and adds them up by kind, so five draws of 0, 2, 0, 1, 0 append
// three rewards with counts 3, 1 and 1. A kind that wasn't drawn gets no entry, and a quantity of
// 0 leaves the list alone. The result is the caller's own list, extended in place.
std::vector<GameRewardItem>& RewardGrants::RandomBoost(int quantity, std::vector<GameRewardItem>& returnList)
{
    constexpr int kKinds = 3; // Freeze, Rocket and RobotService
    OrderedMap<int, int> drawn;
    for (int i = 0; i < quantity; ++i)
        ++drawn[Random::Int(kKinds)];
    // The drawn number is cast straight to BOOST_TYPE, so the kinds on offer have to keep the
    // lowest values of that enum.
    for (const auto& [booster, count] : drawn)
        returnList.push_back({ConvertBoostTypeToRewardType(static_cast<BOOST_TYPE>(booster)), count});
    return returnList;
}

std::vector<GameRewardItem> RewardGrants::Unpack(const ConfigRewardData& bundle)
{
    std::vector<GameRewardItem> rewards;
    if (bundle.Coin > 0)
        rewards.push_back({REWARD_TYPE::COIN, bundle.Coin});
    if (bundle.Gem > 0)
        rewards.push_back({REWARD_TYPE::GEM, bundle.Gem});
    // RandomBoost returns a reference to the local list; returning by value copies it before the
    // local is gone.
    return RandomBoost(bundle.Boost, rewards);
}

void RewardGrants::TrackEventBoost(const std::string& boostName, int quantity, TYPE_ECONOMY type,
                                   const std::string& detail)
{
    ByteBrewTracking::TrackBoostChange("Change_" + boostName, detail, type,
                                       {{"BoostName", boostName}, {"ValueChange", std::to_string(quantity)}});
}
