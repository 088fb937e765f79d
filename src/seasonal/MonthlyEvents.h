#pragma once

#include "server/APIServerManager.h"

// Finds out which events of the month are on. The game server knows; where there is none, each event lasts from the
// first day of a month to its last, and its own number is the month.
//
//     void AskForFashionWeek()
//     {
//         MonthlyEvents::Send<APIGetFashionWeekResult>(APIFashionWeek(), "id_fsw", failed);
//     }
//     MonthlyEvents::Add(AskForFashionWeek); // from the folder's Register function
class MonthlyEvents
{
public:
    using Ask = void (*)();
    static void Add(Ask ask); // after each login, and on the map when a new month has begun
    // Not while the server may still bring another save: what is left of the last event is given only once.
    static bool MayEnd();

    static int Month(); // 1 to 12, where the player is

    static void CheckMonth(); // on entering the map
    static void Forget();     // the save was replaced: the next visit to the map asks again

    // The result applies what it reads while it is parsed; then the map's buttons look again, and what was paid for
    // arrives that had to wait for it. Without a server it is there when this returns.
    template <class Result>
    static void Send(const APIBase& request, std::string_view number, APIServerManager::WhenFailed onFailed)
    {
        if (APIServerManager::IsOn())
        {
            const auto failed = [onFailed = std::move(onFailed)](int code, const std::string& error)
            {
                onFailed(code, error);
                Tell();
            };
            return APIServerManager::SendPostAPI<Result>(
                request, [](const Result&) { Tell(); }, failed);
        }
        Result result;
        result.Parse(ByCalendar(number));
        Tell();
    }

private:
    static void Tell();
    static std::string ByCalendar(std::string_view number);
};
