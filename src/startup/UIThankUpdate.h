#pragma once

#include "startup/ItemThankUpdate.h"

// Thanks the player for updating the game.
class UIThankUpdate final
{
public:
    static inline ItemThankUpdate item;
};
