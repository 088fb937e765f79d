/*
 * Interprets the raw fields of a chat line: whose it is, whether it replaces an earlier one, who
 * has helped and when it ends.
 */
#include "social/MessageData.h"

#include "data/DataLoginUtils.h"
#include "foundation/DateTimeUtils.h"
#include "storage/Records.h"

bool MessageData::IsMine() const
{
    return user_id != 0 && user_id == DataLoginUtils::SyncUserId();
}

bool MessageData::TakesPlace() const
{
    // True for request types 0, 1 and 8; Joined, which is 2, gives false.
    return Kind() == MessageKind::AsksHearts || Kind() == MessageKind::AsksBooster || Kind() == MessageKind::Replaced;
}

std::vector<std::string> MessageData::ParseAcceptedUsers() const
{
    if (accepted_users.empty())
        return {};
    try
    {
        return FromText<std::vector<std::string>>(accepted_users, Reading::Lenient); // the ids may be numbers
    }
    catch (const BadValue&)
    {
        // Unreadable JSON counts as nobody having helped, so the line can still be shown.
        return {};
    }
}

DateTime MessageData::GetExpiredTime() const
{
    DateTime time;
    DateTimeUtils::TryParseExact(time_expired, time);
    return time;
}

DateTime MessageData::GetExpiredTimeRequest() const
{
    DateTime time;
    DateTimeUtils::TryParseExact(time_request, time);
    return time;
}
