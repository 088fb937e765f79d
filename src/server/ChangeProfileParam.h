#pragma once

#include "core/Fields.h"

// What other players see of a player.
struct ChangeProfileParam
{
    int avatar_id = 0;
    std::string fullname;
    int avatar_frame = 0;
    std::string avatar_url; // of the social network's picture
};
FIELDS(ChangeProfileParam, avatar_id, fullname, avatar_frame, avatar_url)
