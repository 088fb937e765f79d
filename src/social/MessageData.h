#pragma once

#include "core/Fields.h"
#include "text/DateTime.h"

// What a line of the team's chat is.
enum class MessageKind
{
    Said = -1, // a text or a sticker
    AsksHearts,
    AsksBooster,
    Joined,
    Left = 4,
    WantsToJoin,
    Good,
    Bad,
    Replaced // said, but takes the place of the line with the same request
};

// A line of the team's chat: a text, a sticker, a notice or a request for help.
struct MessageData
{
    std::string msg;
    int user_id = 0; // the sender, as all that follows
    std::string fullname;
    int avatar_id = 0;
    std::string avatar_url;
    int avatar_frame = 0;

    int request_id = 0;
    int request_type = static_cast<int>(MessageKind::Said); // see MessageKind; the server may know others
    int accepted_number = 0;                                // who have helped
    std::string accepted_users;                             // their ids, as JSON
    std::string time_request, time_expired;
    int msg_error = 0; // 1: the player's help was refused; set here
    int sticker_id = 0, sticker_cate = 0;

    MessageKind Kind() const { return static_cast<MessageKind>(request_type); }
    bool IsMine() const;
    bool IsSticker() const { return Kind() == MessageKind::Said && sticker_id != 0 && sticker_cate != 0; }
    bool TakesPlace() const; // of an earlier state of the same request
    int HelpersWanted() const { return Kind() == MessageKind::AsksHearts ? 3 : 1; }

    std::vector<std::string> ParseAcceptedUsers() const;
    DateTime GetExpiredTime() const; // the earliest date where there is none
    DateTime GetExpiredTimeRequest() const;
};
FIELDS(MessageData, msg, user_id, fullname, avatar_id, avatar_url, avatar_frame, request_id, request_type,
       accepted_number, accepted_users, time_request, time_expired, sticker_id, sticker_cate)
