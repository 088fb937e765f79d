#pragma once

#include "foundation/TimeUtils.h"
#include "retention/TableDailyBonus.h"

// The rules of the login calendar: 30 days, of which one can be claimed each day. A missed day isn't lost.
class DailyBonusManager
{
public:
    static constexpr int kDaysShown = 6;

    static int Today();              // the day to claim next, from 1
    static bool GetTimeDailyBonus(); // it can be claimed now
    static bool CanAutoShowPopup();
    static void SaveDailyBonusState(DateTime endOfDay = TimeUtils::GetTomorrowTimeStamp()); // it was claimed

    static const DailyBonusItemData& Day(int day);
    static const std::vector<GameRewardItem>& Rewards(int day); // from the second round on others

    // A save of an older version kept another calendar.
    static void ForgetOldCalendar();
};
