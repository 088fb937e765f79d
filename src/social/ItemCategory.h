#pragma once

#include "core/Fields.h"

// A sticker of the team chat.
struct ItemCategory
{
    int ID = 0, Category = 0;
};
FIELDS(ItemCategory, ID, Category)
