#include "seasonal/MonthlyEvents.h"

#include "foundation/EventManager.h"
#include "foundation/TimeUtils.h"
#include "seasonal/MonthlyEvent.h"
#include "server/LoginSteps.h"
#include "storage/Records.h"
#include "store/IAPController.h"

#include <algorithm>
#include <cmath>
#include <nlohmann/json.hpp>
#include <vector>

namespace
{
std::vector<MonthlyEvents::Ask> events;
std::pair<int, int> askedIn; // that month, where the player is and in UTC

DateTime FirstDay()
{
    const DateTime now = TimeUtils::GetStableLocalTime();
    return {now.Year(), now.Month(), 1};
}

DateTime NextFirstDay()
{
    constexpr int kLongerThanAnyMonth = 32;
    const DateTime next = FirstDay().AddDays(kLongerThanAnyMonth);
    return {next.Year(), next.Month(), 1};
}

// By how much the player's clock is ahead of UTC, in seconds. The two are read one after the other.
double ZoneAhead()
{
    constexpr double kStep = 900; // zones differ by quarters of an hour
    return std::round((TimeUtils::GetStableLocalTime() - TimeUtils::GetStableServerTime()) / kStep) * kStep;
}
}

void MonthlyEvents::Add(Ask ask)
{
    if (std::ranges::find(events, ask) == events.end())
        events.push_back(ask);
    LoginSteps::WhenSaveIsSettled(ask);
}

bool MonthlyEvents::MayEnd()
{
    return !LoginSteps::isSaveOpen;
}

int MonthlyEvents::Month()
{
    return TimeUtils::GetStableLocalTime().Month();
}

void MonthlyEvents::CheckMonth()
{
    const std::pair month{Month(), TimeUtils::GetStableServerTime().Month()};
    if (std::exchange(askedIn, month) == month)
        return;
    for (const Ask ask : events)
        ask();
}

void MonthlyEvents::Forget()
{
    askedIn = {};
}

void MonthlyEvents::Tell()
{
    EventManager::RaiseOnCheckShowNotiEvent();
    IAPController::AskForOrders();
}

// Whether an event has begun is tested by the player's clock and by UTC, its end by UTC: so it lasts just as long as
// the month does where the player is.
std::string MonthlyEvents::ByCalendar(std::string_view number)
{
    constexpr int kYear = 100;
    const DateTime first = FirstDay();
    const double ahead = ZoneAhead();
    const MonthlyEvent event{.id = first.Year() * kYear + first.Month(),
                             .time_from = first.AddSeconds(-std::max(ahead, 0.0)).Text(),
                             .time_to = NextFirstDay().AddSeconds(-ahead - 1).Text()};
    Json data = ParseJson(ToText(event));
    data[std::string(number)] = first.Month();
    return JsonText(Json{{"status", "0"}, {"msg", ""}, {"data", std::move(data)}});
}
