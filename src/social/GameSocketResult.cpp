/*
 * Turns the answers of the chat's server into typed results. Each constructor lets Parse split the
 * envelope into msg, status and data, all kept as JSON text, and then reads data into its own
 * type. Where there is no data the result stays empty, which callers have to check.
 */
#include "social/GameSocketResult.h"

#include "core/Log.h"
#include "foundation/DateTimeUtils.h"

#include <nlohmann/json.hpp>

namespace
{
struct RequestTimes
{
    std::string time_server, boost, heart;
};
FIELDS(RequestTimes, time_server, boost, heart)

DateTime ReadTime(const std::string& text, DateTime otherwise)
{
    if (text.empty())
        return otherwise;
    DateTime time;
    DateTimeUtils::TryParseExactFormat(text, time);
    return time;
}
}

void GameSocketResultBase::Parse(const SocketIo::Arguments& arguments)
{
    // Without an object in front nothing is read; the status stays empty and IsSuccess is false.
    if (arguments.empty() || !arguments.front().is_object())
        return;
    const Json& envelope = arguments.front();
    // Values become JSON text again, so the number 0 gives 0 while the text "0" keeps its quotes
    // and is no success.
    for (const auto& [name, text] : {std::pair{"msg", &msg}, {"status", &status}, {"data", &data}})
        if (const auto found = envelope.find(name); found != envelope.end())
            *text = JsonText(*found);
}

SocketNewMsgResult::SocketNewMsgResult(const SocketIo::Arguments& arguments)
{
    Parse(arguments);
    if (HasData())
        msgData = FromText<MessageData>(data, Reading::Lenient);
}

SocketCurrentMsgResult::SocketCurrentMsgResult(const SocketIo::Arguments& arguments)
{
    Parse(arguments);
    if (!HasData())
        return;
    const Json lines = ParseJson(data);
    if (!lines.is_array())
        return;
    // From here on the list exists even if it has no lines, which tells an empty chat from an
    // answer without one.
    messageDatas.emplace();
    for (const Json& line : lines)
        try
        {
            messageDatas->push_back(FromJson<MessageData>(line, Reading::Lenient));
        }
        catch (const BadValue& error) // what one member has sent must not hide what the others say
        {
            Log::Warning("a line of the team chat can't be read: " + std::string(error.what()));
        }
}

SocketRequestRemoveResult::SocketRequestRemoveResult(const SocketIo::Arguments& arguments)
{
    Parse(arguments);
    if (HasData())
        listRequestRemoved = FromText<std::vector<int>>(data, Reading::Lenient);
}

SocketRequestTimeResult::SocketRequestTimeResult(const SocketIo::Arguments& arguments)
{
    Parse(arguments);
    if (!HasData())
        return;
    const Json outer = ParseJson(data);
    // The times lie one level deeper, under a second "data". An outer value that is no object ends
    // up at end() too, so one test covers both cases.
    const auto inner = outer.is_object() ? outer.find("data") : outer.end();
    if (inner == outer.end())
        return;
    // The inner data may be an object or a text that holds one.
    const auto read =
        inner->is_string() ? FromText<RequestTimes>(inner->get<std::string>()) : FromJson<RequestTimes>(*inner);
    // Read first, as it stands in for an empty boost or heart; if it is empty itself, this
    // device's UTC clock is taken.
    const DateTime server = ReadTime(read.time_server, DateTime::UtcNow());
    times = {ReadTime(read.boost, server), ReadTime(read.heart, server), server};
}
