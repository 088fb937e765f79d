#pragma once

#include "foundation/TableFiles.h"

// A picture or a frame for the player's profile.
struct AvatarItemData
{
    int ID = 0;
    std::string Name;
    int UnlockLevel = 0;
    int EventUnlock = 0; // not 0: only as a reward
    int State = 0;       // 0: not offered
    std::string KeyI2;   // says how to get it
};
FIELDS(AvatarItemData, ID, Name, UnlockLevel, EventUnlock, State, KeyI2)

// Pictures and frames for the player's profile.
struct TableAvatar
{
    std::vector<AvatarItemData> Avatar, Frame;

    static constexpr const char* TABLE_NAME = "Avatar";
    static TableAvatar LoadLocalCfg();
};
FIELDS(TableAvatar, Avatar, Frame)
