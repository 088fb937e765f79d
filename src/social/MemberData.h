#pragma once

#include "core/Fields.h"

// A player as the server describes him: a member of a team, or a row of a board.
struct MemberData
{
    int id = 0;
    std::string name = {};
    int avatar_id = 0; // kPhoto: the picture at avatar_url
    int avatar_frame = 0;
    std::string avatar_url = {};
    int TotalPoint = 0;                              // both of the following together
    int TotalLevelNormal = 0, TotalLevelEndLess = 0; // levels won

    static constexpr int kPhoto = 999;

    std::string ShownName() const { return name.empty() ? "Guest" + std::to_string(id) : name; }
    bool IsMe() const;
};
FIELDS(MemberData, id, name, avatar_id, avatar_frame, avatar_url, TotalPoint, TotalLevelNormal, TotalLevelEndLess)
