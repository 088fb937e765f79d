#pragma once

#include "core/Fields.h"

// A team as the server describes it.
struct TeamData
{
    int id = 0;
    std::string name;
    int avatar_id = 1; // its logo
};
FIELDS(TeamData, id, name, avatar_id)
