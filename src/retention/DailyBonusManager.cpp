/*
 * Keeps the player's place in the 30-day calendar and decides when the next day may be claimed.
 * The saved state is the last claimed day, the number of finished rounds and the end of the day of
 * the last claim. Today and Rewards derive from the first two, GetTimeDailyBonus from the third,
 * and SaveDailyBonusState moves all of them on.
 */
#include "retention/DailyBonusManager.h"

#include "data/DataDailyBonus.h"
#include "data/DataManager.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/TableLevelUnlockFeature.h"

namespace
{
constexpr int kDays = 30;

DataDailyBonus& Saved()
{
    return DataManager::GetDataModel().dailyBonus;
}
}

int DailyBonusManager::Today()
{
    return Saved().LastDay() + 1;
}

bool DailyBonusManager::GetTimeDailyBonus()
{
    constexpr double kDay = 24 * 3600;
    const DateTime today = TimeUtils::GetTomorrowTimeStamp();
    DateTime lastClaim;
    DateTimeUtils::TryParseExactFormat(Saved().NextTime(), lastClaim);
    // Only the save is corrected, lastClaim keeps the later date, so the answer is still no now. A
    // day later the corrected date is one day back and the claim opens.
    if (lastClaim > today) // the clock was ahead
        Saved().NextTime(DateTimeUtils::ToStringFormatExact(today));
    // Ends of days are compared, not hours: a claim late on Monday stores Monday's end, and from
    // the start of Tuesday the difference is 24 hours.
    return today - lastClaim >= kDay;
}

bool DailyBonusManager::CanAutoShowPopup()
{
    const int level = GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_dailyBonus;
    return GameUtils::CheckUnlockFeature(level) && GetTimeDailyBonus();
}

void DailyBonusManager::SaveDailyBonusState(DateTime endOfDay)
{
    DataDailyBonus& saved = Saved();
    // The round has to be counted before LastDay changes, since Today depends on it. With LastDay
    // 29 Today is 30: the round rises, 30 % 30 stores 0, and Today is 1 again. Rewards then reads
    // the second list, so day 30's reward of the first round must be fetched before this call.
    if (Today() == kDays)
        saved.RoundLogin(saved.RoundLogin() + 1);
    saved.LastDay(Today() % kDays);
    saved.NextTime(DateTimeUtils::ToStringFormatExact(endOfDay));
}

const DailyBonusItemData& DailyBonusManager::Day(int day)
{
    // Days count from 1, the table from 0; a day outside the table makes at() throw.
    return GameConfigManager::Instance->tableDailyBonus.datas.at(static_cast<std::size_t>(day - 1));
}

const std::vector<GameRewardItem>& DailyBonusManager::Rewards(int day)
{
    return Saved().RoundLogin() < 1 ? Day(day).Rewards : Day(day).Rewards_2;
}

void DailyBonusManager::ForgetOldCalendar()
{
    if (Saved().KeyDailyBonus() != 0)
        return;
    Saved().DeleteAll();
    // Set after DeleteAll, so that wiping the data can't take the mark along and cause another
    // wipe at the next call.
    Saved().KeyDailyBonus(1);
}
