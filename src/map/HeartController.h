#pragma once

#include "foundation/GameConfigManager.h"
#include "foundation/NotBuilt.h"

// The player's lives: how many there can be, when the next one comes back, and unlimited ones.
class HeartController
{
public:
    static int GetMaxHeart()
    {
        NotBuilt("lives");
        return GameConfigManager::Instance ? GameConfigManager::Instance->tableGameConfig.MaxHeart : 5;
    }
};
