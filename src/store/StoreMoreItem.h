#pragma once

#include "ui/Button.h"

// Leads from a selection to everything the store has.
class StoreMoreItem final : public Component
{
public:
    Ref<Button> btnMore, btnWords;

    void OnCreate() override;
    void ShowShopFull();
};
FIELDS(StoreMoreItem, btnMore, btnWords)
