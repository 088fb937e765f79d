#pragma once

#include "core/Component.h"
#include "startup/ItemThankUpdate.h"

// Thanks the player for updating the game.
class UIThankUpdate final : public Component
{
public:
    static inline ItemThankUpdate item;

    std::function<void()> onHideCallBack;
};
