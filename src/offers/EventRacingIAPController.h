#pragma once

#include "core/Component.h"

class StoreBigItemController;
struct StoreItemData;
class GameObject;

// The best offer of the moment, as a part of another popup.
class EventRacingIAPController final : public Component
{
public:
    Ref<StoreBigItemController> pack;
    Ref<GameObject> objX2;
    bool addsLives = false; // to a pack without unlimited ones

    void OnEnable() override { RefreshPack(); }

    void SetActionOnBuySuccess(std::function<void()> action);
    void RefreshPack();

private:
    StoreItemData Best() const;
};
FIELDS(EventRacingIAPController, pack, objX2, addsLives)
