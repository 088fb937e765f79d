#include "offers/HolidayOffer.h"

#include "data/DataManager.h"
#include "foundation/CheatQA.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameSetting.h"
#include "foundation/TimeUtils.h"
#include "offers/OfferRules.h"

#include <cmath>

namespace
{
// The table names the days of one year. In each later one they come again, on the same weekdays.
std::string ThisYears(const OfferHolidayItemData& row, const std::string& date)
{
    constexpr double kWeek = 7 * 24 * 3600;
    DateTime start, end, time;
    if (!DateTimeUtils::TryParseExactFormatMM(row.Time_Start, start) ||
        !DateTimeUtils::TryParseExactFormatMM(row.Time_End, end) || !DateTimeUtils::TryParseExactFormatMM(date, time))
        return date;
    double shift = 0;
    for (int year = start.Year() + 1; end.AddSeconds(shift) <= TimeUtils::GetStableServerTime(); ++year)
        shift = std::round((DateTime(year, start.Month(), start.Day()) - start.Midnight()) / kWeek) * kWeek;
    return time.AddSeconds(shift).Text("MM/dd/yyyy HH:mm:ss");
}

int SecondsUntil(const std::string& date)
{
    DateTime time;
    if (GameSetting::Open_Holiday != 1 || !DateTimeUtils::TryParseExactFormatMM(date, time))
        return -1;
    const bool isTester = CheatQA::Instance && CheatQA::Instance->isDebugAndroid;
    return static_cast<int>(time - (isTester ? DateTime::LocalNow() : TimeUtils::GetStableServerTime()));
}

bool TakeIfReached(const ModuleFloat& counter, int wanted)
{
    if (counter() < static_cast<float>(wanted))
        return false;
    counter(0);
    return true;
}
}

const OfferHolidayItemData& HolidayOffer::Row() const
{
    return GameConfigManager::Instance->tableOfferHoliday.datas.at(row);
}

int HolidayOffer::GetTimeStart() const
{
    return SecondsUntil(ThisYears(Row(), Row().Time_Start));
}

int HolidayOffer::GetTimeCountDown() const
{
    return SecondsUntil(OfferRules::Saved().GetString(endTime));
}

bool HolidayOffer::CanShowButton() const
{
    if (GameSetting::Open_Holiday != 1)
        return false;
    if (const std::string end = ThisYears(Row(), Row().Time_End); OfferRules::Saved().GetString(endTime) != end)
    {
        OfferRules::Saved().SetString(endTime, end);
        OfferRules::Saved().SetInt(purchased, 0); // that was last year's
        OfferRules::Saved().SetInt(shown, 0);
    }
    return GetTimeStart() < 0 && GetTimeCountDown() > 0 && !OfferRules::IsSet(purchased);
}

bool HolidayOffer::CanAutoShowPopup() const
{
    if (!CanShowButton())
        return false;
    if (OfferRules::SetOnce(shown))
    {
        OfferRules::Saved().SetInt(shownToo, 1);
        return true;
    }
    DataCurrency& currency = DataManager::m_DataCurrency();
    return TakeIfReached(currency.*wins, Row().WinShow) || TakeIfReached(currency.*losses, Row().LoseShow);
}

void HolidayOffer::SaveData() const
{
    if (Row().BuyInTime == 0 && OfferRules::HasSpent() && CanShowButton()) // else it arrived after its sale
        OfferRules::Saved().SetInt(purchased, 1);
}
