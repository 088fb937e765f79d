#include "seasonal/SeasonPassManager.h"

#include "core/Log.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/PurchaseKeys.h"
#include "downloads/DownloadBundle.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameRewards.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/RewardGrants.h"
#include "foundation/StoredTime.h"
#include "foundation/TableGameConfig.h"
#include "seasonal/APIGetSeasonPass.h"
#include "seasonal/DataSSPTask.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/RecentEvents.h"
#include "seasonal/SeasonKeys.h"
#include "seasonal/SummerKickoffPackManager.h"
#include "seasonal/TableSeasonPassIAP.h"
#include "seasonal/TableSeasonPassReward.h"
#include "storage/Preferences.h"
#include "store/IAPRewardController.h"
#include "tutorial/TutorialManage.h"

#include <cmath>

namespace
{
namespace Keys = DataKey::DataSeasonPassKey;

DataIAP& Saved()
{
    return DataManager::GetDataModel().iap;
}

std::string PackName()
{
    return "seasonpass" + std::to_string(SeasonPassManager::IDBundle());
}

std::string PackKey()
{
    return "SeasonPassDownload" + std::to_string(SeasonPassManager::IDBundle());
}

std::string GoldPassKey(int season)
{
    return std::to_string(season) + DataKey::IAPKey::GoldPassPurchased;
}

int OutfitOf(int month)
{
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    const int outfits[] = {config.IDFashionT1, config.IDFashionT2,  config.IDFashionT3,  config.IDFashionT4,
                           config.IDFashionT5, config.IDFashionT6,  config.IDFashionT7,  config.IDFashionT8,
                           config.IDFashionT9, config.IDFashionT10, config.IDFashionT11, config.IDFashionT12};
    return outfits[month - 1];
}

// Of a published season, which may reach into another month: what its last level gives.
int OutfitOf(const TableSeasonPassReward& track)
{
    return track.datas.empty() ? 0 : QuantityOf(REWARD_TYPE::BODY, track.datas.back().GoldRewards);
}

bool IsMonth(int number)
{
    return number >= 1 && number <= 12;
}

// A season without a pack has the tables of the month that it lay in, whatever the zone made of its first and last
// hours.
int TablesOfLast()
{
    if (const int own = SeasonPassManager::IDBundle(); own != 0)
        return own;
    const auto begin = DateTime::Parse(Saved().GetString(Keys::SSPTimeStart));
    const auto end = DateTime::Parse(SeasonPassManager::Time());
    return begin && end ? begin->AddSeconds((*end - *begin) / 2).Month() : MonthlyEvents::Month();
}

bool Waits(const std::vector<GameRewardItem>& rewards, const std::vector<int>& claimed, int index)
{
    return SSPRewardData::HasAny(rewards) && std::ranges::count(claimed, index) == 0;
}

// All that was reached.
std::vector<GameRewardItem> ClaimTrack()
{
    constexpr const char* kReason = "Reward_SSP";
    DataSeasonPass& player = DataManager::GetDataModel().seasonPass;
    const ModelSSPData season = SeasonPassManager::Record();
    std::vector<GameRewardItem> rewards;
    for (const SSPRewardData& row : GameConfigManager::Instance->tableSSPReward.datas)
    {
        const int index = row.Level - 1;
        if (index <= season.Level && Waits(row.FreeRewards, season.ClaimStateFree, index))
        {
            player.AddClaimStateFree(season.ID, index);
            rewards = GameRewards::TotalGameReward(std::move(rewards), row.FreeRewards);
        }
        if (index <= season.Level && season.IsGold() && Waits(row.GoldRewards, season.ClaimStateGold, index))
        {
            player.AddClaimStateGold(season.ID, index);
            rewards = GameRewards::TotalGameReward(std::move(rewards), row.GoldRewards);
        }
    }
    rewards = RewardGrants::InPlaceOfOwned(rewards);
    RewardGrants::SaveListGameRewardItem(rewards, kReason, TYPE_ECONOMY::EARN, kReason, false);
    return rewards;
}

void Change(int season)
{
    DataSeasonPass& records = DataManager::GetDataModel().seasonPass;
    for (const int old : RecentEvents::Begin(Saved(), Keys::Recent, SeasonPassManager::ID(), season))
        records.Forget(old);
    if (records.CheckHasKeySPP(season))
        return;
    for (const char* const tutorial : {"TutorialSSP", "TutorialSSPFull", "TutorialSSPIntro"})
        TutorialManage::SetTutorial(tutorial, 0);
}

void Fetch(const SeasonPassConfig& season)
{
    const auto queue = DownloadBundle::Instance;
    Preferences::DeleteKey(PackKey());
    if (queue->dicNeedDown.Contains(season.id))
        return;
    queue->dicNeedDown[season.id] = {.ID = season.id,
                                     .Name = PackName(),
                                     .IDBundle = season.flag_download,
                                     .PlayerPrefsKey = PackKey(),
                                     .Link1 = season.link_download};
    queue->CanAutoDownloadBundle();
}
}

const SeasonPassData& SeasonPassManager::data()
{
    static const SeasonPassData none;
    const auto& rows = GameConfigManager::Instance->tableSeasonPass.datas;
    return rows.empty() ? none : rows.front();
}

int SeasonPassManager::ID()
{
    return Saved().GetInt(Keys::ID);
}

int SeasonPassManager::IDSeasonPass()
{
    return Saved().GetInt(Keys::IDSeasonPass);
}

int SeasonPassManager::IDBundle()
{
    return Saved().GetInt(Keys::IDBundle);
}

std::string SeasonPassManager::Time()
{
    return Saved().GetString(Keys::SSPTime);
}

ModelSSPData SeasonPassManager::Record()
{
    return DataManager::GetDataModel().seasonPass.GetSSPData(ID());
}

// --- which season it is

void SeasonPassManager::Begin(const SeasonPassConfig& season)
{
    const bool isNew = season.id != ID();
    if (!season.HasBegun() || (isNew && ID() != 0 && !MonthlyEvents::MayEnd()))
        return UseTables();
    if (isNew)
    {
        GiveWhatWaits();
        Change(season.id);
    }
    Saved().SetString(Keys::SSPTime, season.time_to);
    Saved().SetString(Keys::SSPTimeStart, season.time_from);
    Saved().SetInt(Keys::ID, season.id);
    Saved().SetInt(Keys::IDBundle, season.id_bundle);
    Saved().SetInt(Keys::IDSeasonPass, season.id_ssp);

    const bool needsPack = season.id_bundle != 0 && !season.link_download.empty();
    UseTables();
    if (needsPack && Preferences::GetString(PackKey()) != season.flag_download)
        Fetch(season); // and shows itself when that is over
    else
        ShowSeasonPass = true;
}

void SeasonPassManager::CheckEnd()
{
    if (GetTimeCountDown() <= 0 && MonthlyEvents::MayEnd())
        GiveWhatWaits();
}

void SeasonPassManager::GiveWhatWaits()
{
    if (ID() == 0 || Record().ShowIntro == 0 || !UseTables(TablesOfLast()))
        return;
    const std::vector<GameRewardItem> outfit = SummerKickoffPackManager::TakeOutfit();
    IAPRewardController::OpenWhenFree(GameRewards::TotalGameReward(outfit, ClaimTrack()));
}

void SeasonPassManager::UseTables()
{
    if (GetTimeCountDown() <= 0 || IDBundle() == 0 || !UseTables(IDBundle()))
        UseTables(MonthlyEvents::Month());
}

bool SeasonPassManager::UseTables(int number)
{
    GameConfigManager& tables = *GameConfigManager::Instance;
    TableSeasonPassReward::TABLE_NAME = "SeasonPass_rewardT" + std::to_string(number);
    TableSeasonPassIAP::TABLE_NAME = "IAP_SSP" + std::to_string(number);
    try
    {
        const TableSeasonPassReward rewards = TableSeasonPassReward::LoadLocalCfg();
        tables.tableSeasonpassIAP = TableSeasonPassIAP::LoadLocalCfg();
        tables.tableSSPReward = rewards;
    }
    catch (const std::exception& error)
    {
        Log::Error(error.what());
        return false;
    }
    IDFashion = IsMonth(number) ? OutfitOf(number) : OutfitOf(tables.tableSSPReward);
    return true;
}

int SeasonPassManager::Look()
{
    return IsMonth(IDBundle()) ? IDBundle() : MonthlyEvents::Month();
}

bool SeasonPassManager::DownDoneSSP()
{
    return Preferences::HasKey(PackKey());
}

Ref<GameObject> SeasonPassManager::LoadObject(const std::string& name)
{
    if (IDSeasonPass() == 1 || !DownDoneSSP())
        return {};
    return pack.Find(PackName(), PackKey(), name);
}

// --- what of it is open

bool SeasonPassManager::IsRunning()
{
    if (!ShowSeasonPass || GameSetting::Open_SSP != 1 || !GameUtils::CheckUnlockFeature(GameSetting::LevelUnlock_SSP))
        return false;
    return StoredTime::IsBetween(Saved().GetString(Keys::SSPTimeStart), Time());
}

// Its month may have begun while the store was still asking.
bool SeasonPassManager::CanTakePurchase()
{
    MonthlyEvents::CheckMonth();
    return IsRunning();
}

bool SeasonPassManager::CanShowButton()
{
    return IsRunning() && Record().ShowIntro != 0;
}

bool SeasonPassManager::CanShowIntro()
{
    return IsRunning() && Record().ShowIntro == 0;
}

bool SeasonPassManager::CanShowDailyTask()
{
    const auto left = StoredTime::Until(Time());
    return left && *left < data().UnlockDailyQuest;
}

int SeasonPassManager::GetTimeCountDown()
{
    return StoredTime::SecondsLeft(Time()).value_or(-1);
}

std::optional<int> SeasonPassManager::FirstToClaim()
{
    const ModelSSPData season = Record();
    for (const SSPRewardData& row : GameConfigManager::Instance->tableSSPReward.datas)
    {
        const int index = row.Level - 1;
        if (index > season.Level)
            continue;
        if (Waits(row.FreeRewards, season.ClaimStateFree, index) ||
            (season.IsGold() && Waits(row.GoldRewards, season.ClaimStateGold, index)))
            return index;
    }
    return {};
}

int SeasonPassManager::LevelsLeft()
{
    const int levels = static_cast<int>(GameConfigManager::Instance->tableSSPReward.datas.size());
    return std::max(levels - 1 - Record().Level, 0);
}

bool SeasonPassManager::IsComplete()
{
    return LevelsLeft() == 0;
}

int SeasonPassManager::NextLevel()
{
    return Record().Level + (IsComplete() ? 1 : 2);
}

SeasonPassManager::Progress SeasonPassManager::GetProgress()
{
    if (IsComplete())
        return {"Completed", 1};
    const ModelSSPData season = Record();
    const int needed = GameConfigManager::Instance->tableSSPReward.datas.at(season.Level).Point;
    return {std::to_string(season.Score) + "/" + std::to_string(needed),
            std::min(1.f, static_cast<float>(season.Score) / static_cast<float>(std::max(needed, 1)))};
}

// --- the gold pass, and the day

bool SeasonPassManager::HasGoldPass(int season)
{
    return Saved().GetInt(GoldPassKey(season)) == 1;
}

void SeasonPassManager::BuyGoldPass()
{
    Saved().SetInt(GoldPassKey(ID()), 1);
    DataManager::GetDataModel().seasonPass.SetType(ID(), Keys::SSPTypeGold);
    DataManager::GetDataModel().sspTask.ReplaceClaimed();
    EventManager::RaiseOnCheckShowNotiEvent();
}

void SeasonPassManager::ResetData()
{
    DataManager::GetDataModel().sspTask.BeginDay();
}
