/*
 * Keeps the player's part in the Fashion Week: which event runs, his emeralds and rank, and the
 * presents he has claimed. Begin takes over an announced event, settles the one before it and
 * either shows the new one or fetches its pack. Boosters and won levels earn emeralds through
 * Earn, and LoadRank turns these into ranks that CanClaim compares with a present's level.
 * Progress is stored under keys that end in the event's id, so ID() has to be right before any of
 * it is read or written.
 */
#include "seasonal/DataFashionWeek.h"

#include "core/Log.h"
#include "data/DataManager.h"
#include "data/StoredJson.h"
#include "downloads/DownloadBundleFashion.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameRewards.h"
#include "foundation/GameUtils.h"
#include "foundation/RewardGrants.h"
#include "foundation/StoredTime.h"
#include "seasonal/APIGetFashionWeek.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/RecentEvents.h"
#include "seasonal/TableFashionWeek.h"
#include "seasonal/TableFashionWeekReward.h"
#include "seasonal/WeekPacks.h"
#include "storage/Preferences.h"
#include "store/IAPRewardController.h"

namespace
{
namespace Keys = DataKey::FashionKey;

constexpr const char* kTrack = "FashionWeekReward"; // and the event's number

std::string PackName(int bundle)
{
    return "FashionWeek" + std::to_string(bundle);
}

// The preference under this key is compared with the announced download flag to tell whether the
// pack at hand is the current one.
std::string PackKey(int bundle)
{
    return "FashionWeekDownLoad" + std::to_string(bundle);
}
}

DataFashionWeek& Week()
{
    return DataManager::GetDataModel().fashionWeek;
}

std::string DataFashionWeek::OfEvent(std::string_view key, int event)
{
    // Key "A" of event 12 becomes "A_12".
    return std::string(key) + "_" + std::to_string(event);
}

// --- which event it is

void DataFashionWeek::Begin(const FashionWeekConfig& week)
{
    const bool isNew = week.id != ID();
    // UseTrack stands last because it replaces the loaded track; an announcement refused by the
    // earlier tests leaves the track alone. If the new track can't be loaded, the old event stays.
    if (!week.HasBegun() || (isNew && ID() != 0 && !MonthlyEvents::MayEnd()) || !UseTrack(week.id_fsw))
        return;
    if (isNew)
    {
        // Has to run while ID() still names the old event, since ranks and claims are looked up by
        // it. It loads the old track for that, so the new one is loaded again afterwards.
        GiveWhatWaits();
        UseTrack(week.id_fsw);
        for (const int old : RecentEvents::Begin(*this, "Recent", ID(), week.id))
            Forget(old);
    }
    SetString(Keys::FSWTime, week.time_to);
    SetString(Keys::Timefrom, week.time_from);
    SetInt(Keys::IDFSW, week.id);
    SetInt(Keys::IDBundle, week.id_bundle);
    SetInt(Keys::IDFashionWeek, week.id_fsw);
    // An event with bundle 0 needs no pack, so it can show at once.
    if (week.id_bundle == 0 || Preferences::GetString(PackKey(week.id_bundle)) == week.flag_download)
        ShowFashinWeek = true;
    else
        Fetch(week); // it shows itself the next time that the game is started
}

void DataFashionWeek::CheckEnd()
{
    // Also true without a readable end, where the countdown is -1.
    if (GetTimeCountDown() <= 0 && MonthlyEvents::MayEnd())
        GiveWhatWaits();
}

void DataFashionWeek::GiveWhatWaits()
{
    constexpr const char* kReason = "Reward_FashionWeek";
    if (ID() == 0 || !UseTrack(IDFashionWeek()))
        return;
    std::vector<GameRewardItem> presents;
    for (const FashionWeekData& row : Track())
        if (CanClaim(row.Level))
        {
            // Marked as claimed before it is given, so the next call doesn't find this level
            // again.
            SetDataClaim(row.Level);
            presents = GameRewards::TotalGameReward(std::move(presents), row.Rewards);
        }
    RewardGrants::SaveListGameRewardItem(presents, kReason, TYPE_ECONOMY::EARN, kReason, false);
    // Comes after the save because it moves the list away.
    IAPRewardController::OpenWhenFree(GameRewards::TotalGameReward(std::move(presents), WeekPacks::TakeFree()));
}

void DataFashionWeek::Forget(int event)
{
    // Values kept per event have to be listed here, or they stay in the save after their event is
    // forgotten.
    for (const char* const key :
         {AutoShowFashionweek.key, AutoShowFashionweekIAP.key, AutoShowFashionweekIAPEmerald.key, IntroFashionweek.key,
          HowToPlayFashionweek.key, SetFashionweekIAP.key, Keys::CollectEmerald, Keys::EmeraldRank, Keys::ClaimEmerald})
        Delete(OfEvent(key, event));
}

void DataFashionWeek::GoOn()
{
    // If the track of the known event can't be loaded, the event is hidden.
    ShowFashinWeek = ID() != 0 && UseTrack(IDFashionWeek());
}

bool DataFashionWeek::UseTrack(int number)
{
    // The loader goes by this name, so it is set first. If loading throws, the name is put back
    // and the table still holds the track from before, so the two keep matching.
    const std::string before = std::exchange(TableFashionWeekReward::TABLE_NAME, kTrack + std::to_string(number));
    try
    {
        GameConfigManager::Instance->tableFashionWeekReward = TableFashionWeekReward::LoadLocalCfg();
        return true;
    }
    catch (const std::exception& error)
    {
        Log::Error(error.what());
        TableFashionWeekReward::TABLE_NAME = before;
        return false;
    }
}

void DataFashionWeek::Fetch(const FashionWeekConfig& week) const
{
    const auto queue = DownloadBundleFashionWeek::Instance;
    // From here DownDoneFashionWeek says no, so an outdated pack isn't used while the new one is
    // on its way.
    Preferences::DeleteKey(PackKey(week.id_bundle));
    // Without a link there is nothing to fetch, and an event already in the queue isn't added
    // twice.
    if (week.link_download.empty() || queue->dicNeedDown.Contains(week.id))
        return;
    queue->dicNeedDown[week.id] = {.ID = week.id,
                                   .Name = PackName(week.id_bundle),
                                   .IDBundle = week.flag_download,
                                   .PlayerPrefsKey = PackKey(week.id_bundle),
                                   .Link1 = week.link_download};
    queue->CanAutoDownloadBundle();
}

const FashionWeek& DataFashionWeek::Month()
{
    // Static because a reference to it is returned. A month outside the table gets this row, a
    // negative one too, since the cast makes it huge.
    static const FashionWeek none;
    const auto& months = GameConfigManager::Instance->tableFashionWeek.datas;
    const auto month = static_cast<std::size_t>(MonthlyEvents::Month());
    return month < months.size() ? months[month] : none;
}

int DataFashionWeek::IDFashion()
{
    return Month().IDFashion;
}

bool DataFashionWeek::CanShowButton()
{
    // Needs all of it: the event was made known in this run, the month has an outfit, the player's
    // level is high enough and the time lies between start and end.
    return ShowFashinWeek && IDFashion() != 0 && GameUtils::CheckUnlockFeature(Month().LevelUnlock) &&
           StoredTime::IsBetween(Week().Timefrom(), Week().Time());
}

// Its month may have begun while the store was still asking.
bool DataFashionWeek::CanTakePurchase()
{
    MonthlyEvents::CheckMonth();
    return CanShowButton();
}

int DataFashionWeek::GetTimeCountDown()
{
    return StoredTime::SecondsLeft(Week().Time()).value_or(-1);
}

// --- emeralds and ranks

const std::vector<FashionWeekData>& DataFashionWeek::Track()
{
    return GameConfigManager::Instance->tableFashionWeekReward.datas;
}

int DataFashionWeek::EmeraldRank()
{
    // Held within the track, so a saved rank above the length of a shorter track counts as
    // complete and Wanted doesn't read past the end.
    return std::clamp(GetInt(OfEvent(Keys::EmeraldRank), 0), 0, static_cast<int>(Track().size()));
}

bool DataFashionWeek::IsComplete()
{
    return EmeraldRank() >= static_cast<int>(Track().size());
}

int DataFashionWeek::GetcollectEmerald()
{
    return GetInt(OfEvent(Keys::CollectEmerald), 0);
}

int DataFashionWeek::Wanted()
{
    // The rank is also the index of the next row: at rank 0 the first row names the price.
    return IsComplete() ? 0 : Track().at(static_cast<std::size_t>(EmeraldRank())).Point;
}

void DataFashionWeek::SetcollectEmerald(int value)
{
    SetInt(OfEvent(Keys::CollectEmerald), GetcollectEmerald() + value);
    LoadRank();
}

void DataFashionWeek::LoadRank()
{
    int emeralds = GetcollectEmerald();
    const int before = EmeraldRank();
    // Each pass pays the price of the current rank, then raises the saved rank, which changes
    // Wanted for the next pass. With prices 5, 10 and 20, 18 emeralds lead from rank 0 to rank 2
    // and leave 3.
    for (; !IsComplete() && emeralds >= Wanted(); SetInt(OfEvent(Keys::EmeraldRank), EmeraldRank() + 1))
        emeralds -= Wanted();
    // Without a new rank nothing was paid, so the saved sum is still right. After the last rank
    // emeralds just add up.
    if (EmeraldRank() > before)
        SetInt(OfEvent(Keys::CollectEmerald), emeralds);
}

std::vector<int> DataFashionWeek::Claimed()
{
    const std::string text = GetString(OfEvent(Keys::ClaimEmerald));
    // No text means that nothing was claimed yet; it isn't parsed.
    return text.empty() ? std::vector<int>() : StoredJson::Load<std::vector<int>>(Keys::ClaimEmerald, text);
}

bool DataFashionWeek::IsClaimed(int level)
{
    return std::ranges::count(Claimed(), level) > 0;
}

bool DataFashionWeek::CanClaim(int level)
{
    // At rank 2, levels 1 and 2 can both wait, in whatever order they are claimed.
    return level <= EmeraldRank() && !IsClaimed(level);
}

std::optional<int> DataFashionWeek::FirstToClaim()
{
    for (const FashionWeekData& row : Track())
        if (CanClaim(row.Level))
            return row.Level;
    return {};
}

void DataFashionWeek::SetDataClaim(int level)
{
    // Keeps each level in the list once.
    if (IsClaimed(level))
        return;
    std::vector<int> claimed = Claimed();
    claimed.push_back(level);
    SetString(OfEvent(Keys::ClaimEmerald), ToText(claimed));
}

void DataFashionWeek::Earn(int FashionWeek::*amount)
{
    // The argument picks a column of the month's rules. While the event can't be shown, boosters
    // and wins earn nothing.
    if (CanShowButton())
        SetcollectEmerald(Month().*amount);
}

void DataFashionWeek::SetExcFreeze()
{
    Earn(&FashionWeek::ExcFreeze);
}

void DataFashionWeek::SetExcInstantCare()
{
    Earn(&FashionWeek::ExcInstantCare);
}

void DataFashionWeek::SetExcAutoBed()
{
    Earn(&FashionWeek::ExcAutoBed);
}

void DataFashionWeek::SetExcDoubleSpeed()
{
    Earn(&FashionWeek::ExcDoubleSpeed);
}

void DataFashionWeek::SetExcDoubleSkill()
{
    Earn(&FashionWeek::ExcDoubleSkill);
}

void DataFashionWeek::SetExcDoubleEarning()
{
    Earn(&FashionWeek::ExcDoubleEarning);
}

void DataFashionWeek::SetExcSuperMachine()
{
    Earn(&FashionWeek::ExcSuperMachine);
}

void DataFashionWeek::SetExcPass1level()
{
    Earn(&FashionWeek::ExcPass1level);
    // Once set it stays set here, even if the event ends before it is read.
    isPass1Level = isPass1Level || CanShowButton();
}

// --- the event's pack

bool DataFashionWeek::DownDoneFashionWeek()
{
    // Only the key's presence counts, not its flag; Begin and Fetch remove the key when the flag
    // no longer fits.
    return IDBundle() != 0 && Preferences::HasKey(PackKey(IDBundle()));
}

Ref<GameObject> DataFashionWeek::LoadObject(const std::string& name)
{
    if (!DownDoneFashionWeek())
        return {};
    return pack.Find(DownloadBundleFashionWeek::kPack, PackKey(IDBundle()), name);
}
