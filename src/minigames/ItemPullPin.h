#pragma once

#include "map/TableGamePullPin.h"
#include "minigames/MiniGameCard.h"

// The card of a pull-the-pin level or a scene in the hub.
class ItemPullPin final : public Component
{
public:
    int idLevel = 0;
    bool isCompleted = false;
    int countItem = 0; // its number among those of its kind

    void SetData(const ItemGamePullPin& row);
    void Play();
};
FIELDS(ItemPullPin)
