/*
 * Chooses when a gift is offered and pays it out. Three occasions share one set of rules, each
 * with its own row in the box table and its own counters for taken and refused gifts.
 * CanAutoShowPopup stores the occasion it picked in a static field, and Take and Refuse count
 * under whatever is in that field. It must therefore stay unchanged until the player has decided.
 */
#include "retention/MysteriousGift.h"

#include "core/Random.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TYPE_ECONOMY.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableRewardConfig.h"

namespace
{
namespace Keys = DataKey::CommonKey;

struct Rules
{
    // A pointer to a member: it names the row without needing the table, which is reached through
    // GameConfigManager only when asked.
    ConfigBoxRewardData TableConfigBoxReward::*row;
    DataKey::Key taken, refused;
};

// By occasion.
constexpr Rules kRules[] = {
    {&TableConfigBoxReward::MySteryOpenGame, Keys::MysteriousOpenGameCount, Keys::MysteriousShowBubbleOpenGameCount},
    {&TableConfigBoxReward::MysteryWin, Keys::MysteriousWinCount, Keys::MysteriousShowBubbleWinCount},
    {&TableConfigBoxReward::MysteryLose, Keys::MysteriousLoseCount, Keys::MysteriousShowBubbleLoseCount}};

const Rules& RulesOf(MysteriousGift::Occasion occasion)
{
    // The occasion is the index, so kRules has to keep the order of the enum: Win is 1 and takes
    // the second entry.
    return kRules[static_cast<std::size_t>(occasion)];
}

const ConfigBoxRewardData& RowOf(MysteriousGift::Occasion occasion)
{
    return GameConfigManager::Instance->tableConfigBoxReward.*RulesOf(occasion).row;
}

bool IsLeft(MysteriousGift::Occasion occasion)
{
    const ConfigBoxRewardData& row = RowOf(occasion);
    // Only taken gifts use up the number; refusals have their own key and don't count here.
    return GameData::OnGetLevel() >= row.LevelUnlock &&
           DataManager::GetDataModel().common.GetInt(RulesOf(occasion).taken) < row.Num;
}

bool IsDue(MysteriousGift::Occasion occasion, int& streak)
{
    // The streak is spent only if the gift is really offered. With a condition of 3, a streak of 3
    // gives yes and falls to 0; if the level is too low or no gift is left, it stays at 3.
    if (streak < RowOf(occasion).Condition || !IsLeft(occasion))
        return false;
    streak = 0;
    return true;
}

void Count(DataKey::Key key)
{
    DataCommon& common = DataManager::GetDataModel().common;
    common.SetInt(key, common.GetInt(key) + 1);
}
}

bool MysteriousGift::CanAutoShowPopup()
{
    const auto offer = [](Occasion next)
    {
        occasion = next;
        return true;
    };
    // The game's start goes before wins, and wins before losses. For this occasion a condition of
    // 1 acts as a switch, and isShowOpenGame limits the offer to once per run of the game.
    if (!isShowOpenGame && RowOf(Occasion::OpenGame).Condition == 1 && IsLeft(Occasion::OpenGame))
    {
        isShowOpenGame = true;
        return offer(Occasion::OpenGame);
    }
    // If a win is due, the losing streak isn't looked at and keeps its value for the next call.
    if (IsDue(Occasion::Win, GameSetting::streakWinMysteriousGift))
        return offer(Occasion::Win);
    return IsDue(Occasion::Lose, GameSetting::streakLoseMysteriousGift) && offer(Occasion::Lose);
}

std::vector<GameRewardItem> MysteriousGift::Take()
{
    const auto& bundles = GameConfigManager::Instance->tableRewardConfig.Mystery;
    // Without bundles the gift is empty, but it is still counted as taken below.
    const auto gifts = bundles.empty() ? std::vector<GameRewardItem>() : GameUtils::Unpack(Random::Pick(bundles));
    Count(RulesOf(occasion).taken);
    GameUtils::SaveListGameRewardItem(gifts, "AdsMyster", TYPE_ECONOMY::EARN, "Reward_AdsMyster", false);
    return gifts;
}

void MysteriousGift::Refuse()
{
    Count(RulesOf(occasion).refused);
}

void MysteriousGift::ResetData()
{
    for (const DataKey::Key key :
         {Keys::MysteriousWinCount, Keys::MysteriousLoseCount, Keys::MysteriousShowBubbleLoseCount,
          Keys::MysteriousShowBubbleWinCount, Keys::MysteriousShowBubbleOpenGameCount})
        DataManager::GetDataModel().common.SetInt(key, 0);
}
