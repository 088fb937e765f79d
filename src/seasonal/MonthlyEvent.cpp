/*
 * Tests whether a monthly event is meant for this game's version and has started by the player's
 * local time.
 */
#include "seasonal/MonthlyEvent.h"

#include "foundation/DateTimeUtils.h"
#include "foundation/GameConstan.h"
#include "foundation/TimeUtils.h"

bool MonthlyEvent::IsForThisGame() const
{
    // With commas around them, "1.4.1" isn't found in "1.4.10".
    const std::string listed = "," + version + ",", own = "," + std::string(GameConstan::AppVersion) + ",";
    return version.empty() || listed.find(own) != std::string::npos;
}

bool MonthlyEvent::HasBegun() const
{
    DateTime start;
    // A start that can't be parsed counts as not begun.
    return DateTimeUtils::TryParseExactFormat(time_from, start) && TimeUtils::GetStableLocalTime() - start > 0;
}
