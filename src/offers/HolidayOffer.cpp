#include "offers/HolidayOffer.h"

#include "data/DataManager.h"
#include "foundation/CheatQA.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/GameSetting.h"
#include "foundation/TimeUtils.h"
#include "offers/OfferRules.h"

namespace
{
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
    return SecondsUntil(Row().Time_Start);
}

int HolidayOffer::GetTimeCountDown() const
{
    return SecondsUntil(OfferRules::Saved().GetString(endTime));
}

bool HolidayOffer::CanShowButton() const
{
    if (GameSetting::Open_Holiday != 1)
        return false;
    if (OfferRules::Saved().GetString(endTime) != Row().Time_End)
        OfferRules::Saved().SetString(endTime, Row().Time_End);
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
    if (Row().BuyInTime == 0 && OfferRules::HasSpent())
        OfferRules::Saved().SetInt(purchased, 1);
}
