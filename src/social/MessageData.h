#pragma once

#include "core/Fields.h"

// A line of the team's chat: a text, a sticker, a notice or a request for help.
struct MessageData
{
    std::string msg;
    int user_id = 0; // the sender, as all that follows
    std::string fullname;
    int avatar_id = 0;
    std::string avatar_url;
    int avatar_frame = 0;
};
FIELDS(MessageData, msg, user_id, fullname, avatar_id, avatar_url, avatar_frame)
