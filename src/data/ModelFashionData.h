#pragma once

#include "core/Fields.h"

// One outfit part that the player owns.
struct ModelFashionData
{
    int id = 0;
    int type = 0;
    int Unlock = 0, BuyOption = 0; // 1 once it is owned
    int Clan = 0;                  // the collection that it belongs to
    int Group = 0;                 // the same once it is part of a set
};
FIELDS(ModelFashionData, id, type, Unlock, BuyOption, Clan, Group)
