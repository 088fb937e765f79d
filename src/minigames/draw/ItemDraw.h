#pragma once

#include "minigames/MiniGameCard.h"
#include "minigames/TableGameDraw.h"

// The card of a figure to draw in the hub.
class ItemDraw final : public Component
{
public:
    int idRank = 0; // its level
    bool isCompleted = false;
    int rewardCoin = 0, rewardGem = 0; // nothing once it was won

    void SetData(const ItemGameDraw& data);
    void Play();
};
FIELDS(ItemDraw)
