#pragma once

#include "offers/OfferPack.h"
#include "popups/Refusal.h"

// One of the two packs at the start of a season. The second one opens with the first.
class SummerKickoffPackItem final : public Component
{
public:
    int idPack = 1;
    Ref<OfferPack> pack;
    Ref<Button> goLock;
    SpriteName sprBtnGreen, sprBtnGray;

    void OnCreate() override;

    void SetUI();

private:
    Refusal refusal;
};
FIELDS(SummerKickoffPackItem, idPack, pack, goLock, sprBtnGreen, sprBtnGray)
