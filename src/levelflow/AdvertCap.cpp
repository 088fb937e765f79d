/*
 * Answers from a stored count and a stored time whether one more advert may be offered, and moves
 * both on after one was watched.
 */
#include "levelflow/AdvertCap.h"

#include "data/DataManager.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/StoredTime.h"
#include "foundation/TimeUtils.h"

bool AdvertCap::IsOpen() const
{
    DataCommon& common = DataManager::GetDataModel().common;
    DateTime last;
    DateTimeUtils::TryParseExactFormat(common.GetString(lastTime), last);
    const double passed = TimeUtils::GetStableServerTime() - last;
    // With most 3 and seconds 60, a count of 2 is still closed after 59 seconds.
    return common.GetInt(count) < most && (passed >= seconds || passed < 0); // below 0 the clock was ahead
}

void AdvertCap::Count() const
{
    DataCommon& common = DataManager::GetDataModel().common;
    common.SetInt(count, common.GetInt(count) + 1);
    common.SetString(lastTime, StoredTime::In(0));
}
