/*
 * Decides how many surprises a day holds, what is in each and when the day is over. The first rows
 * of the reward table serve the free draw, the rest the adverts. Everything is kept in the common
 * save data: the count, the end of the day and the row drawn at each time. RandomReward writes the
 * row for the next time, SaveData then raises the count, and ResetData starts a new day by moving
 * the end and zeroing the count.
 */
#include "retention/DailyRewardManager.h"

#include "core/Random.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/SharedTables.h"
#include "foundation/StoredTime.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableRewardConfig.h"
#include "foundation/TimeUtils.h"
#include "map/MapButtonController.h"

namespace
{
namespace Keys = DataKey::CommonKey;

constexpr int kFreeRows = 3; // of the table; those behind them are for adverts

const ConfigBoxRewardData& Limits()
{
    return GameConfigManager::Instance->tableConfigBoxReward.AdsMap;
}

const std::vector<ConfigRewardData>& Rows()
{
    return GameConfigManager::Instance->tableRewardConfig.AdsMap;
}

DataCommon& Saved()
{
    return DataManager::GetDataModel().common;
}

// One key for each draw of the day, numbered from 1. Old rows needn't be erased on a new day: only
// numbers up to the current count are read, and each is written again before the count reaches it.
std::string DrawnKey(int time)
{
    return Keys::DailyRewardID + std::to_string(time);
}

// Players of some countries who never buy may watch another number of adverts.
bool HasOtherLimit()
{
    constexpr int kLevel = 7;
    return DataManager::m_DataCurrency().TotalBuyIAP() == 0 && GameData::OnGetLevel() >= kLevel &&
           std::ranges::count(SharedTables::lstCountry, Saved().GetString(Keys::CountryCode)) > 0;
}

int DrawFree()
{
    // The very first free surprise is fixed to row 0. The mark isn't touched by ResetData, so
    // later days draw among the free rows.
    if (Saved().GetInt(Keys::FirstTimeFreeDailyReward) != 0)
        return Random::Int(kFreeRows);
    Saved().SetInt(Keys::FirstTimeFreeDailyReward, 1);
    return 0;
}

// None twice on a day, as long as there are others.
int DrawForAdvert()
{
    std::vector<int> all, fresh;
    for (int row = kFreeRows; row < static_cast<int>(Rows().size()); ++row)
        all.push_back(row);
    std::vector<int> drawn;
    for (int time = 1; time <= DailyRewardManager::CurrentTimes(); ++time)
        drawn.push_back(Saved().GetInt(DrawnKey(time)));
    // Leaves the rows not drawn today. With 6 rows and the draws 1 and 4 so far, 3 and 5 remain;
    // once 3, 4 and 5 have all been drawn, the choice is among all three again.
    std::ranges::copy_if(all, std::back_inserter(fresh), [&](int row) { return std::ranges::count(drawn, row) == 0; });
    return Random::Pick(fresh.empty() ? all : fresh);
}

void StoreEndOfDay()
{
    Saved().SetString(Keys::DailyRewardTime, DateTimeUtils::ToStringFormatExact(TimeUtils::GetTomorrowTimeStamp()));
}

std::string EndOfDay()
{
    return Saved().GetString(Keys::DailyRewardTime);
}
}

int DailyRewardManager::CurrentTimes()
{
    // A negative saved count is read as 0, so the next surprise is then the free one.
    return std::max(0, Saved().GetInt(Keys::DailyRewardCount, 0));
}

int DailyRewardManager::MaxTimes()
{
    // The other limit replaces only the number of adverts; the free ones are added in either case.
    // With 5 adverts and 1 free, the popup counts to 6.
    const int adverts = HasOtherLimit() ? GameConfigManager::Instance->tableGameConfig.LimitAdsMap : Limits().Num;
    return adverts + Limits().Free;
}

bool DailyRewardManager::CanShowButton()
{
    if (!GameUtils::CheckUnlockFeature(Limits().LevelUnlock))
        return false;
    constexpr double kDay = 24 * 3600;
    // More than a day left is impossible for an end stored today, so it is stored afresh. An end
    // that has merely passed is left alone: the answer stays no until ResetData sets the next one.
    if (EndOfDay().empty() || StoredTime::Until(EndOfDay()).value_or(0) > kDay) // the clock was ahead
        StoreEndOfDay();
    return StoredTime::Until(EndOfDay()).value_or(0) > 0;
}

bool DailyRewardManager::CanWatchAds()
{
    return CanShowButton() && CurrentTimes() < MaxTimes();
}

int DailyRewardManager::GetTimeCountDown()
{
    return StoredTime::SecondsLeft(EndOfDay()).value_or(-1);
}

std::vector<GameRewardItem> DailyRewardManager::RandomReward()
{
    const int row = CurrentTimes() == 0 ? DrawFree() : DrawForAdvert();
    Saved().SetInt(DrawnKey(CurrentTimes() + 1), row);
    // The row counts from 0 over the whole table, free rows included; at() throws if it lies
    // outside.
    return GameUtils::Unpack(Rows().at(static_cast<std::size_t>(row)));
}

void DailyRewardManager::SaveData()
{
    Saved().SetInt(Keys::DailyRewardCount, CurrentTimes() + 1);
}

void DailyRewardManager::ResetData()
{
    StoreEndOfDay();
    Saved().SetInt(Keys::DailyRewardCount, 0);
    // Comes last, so that the check of the button meets the new end and the zeroed count.
    MapButtonController::CheckButton(kButton);
}
