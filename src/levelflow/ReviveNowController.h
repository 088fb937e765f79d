#pragma once

#include "store/StoreBigItemController.h"

class NeedMoreController;

// A pack beside the offer to go on with a level, which is helped on by its purchase.
class ReviveNowController final : public Component
{
public:
    Ref<StoreBigItemController> pack;
    Ref<Image> imgMainBoost; // what helps
    Ref<Label> txtNum;       // more seconds

    void SetUI(std::size_t index, Ref<NeedMoreController> controller); // with that one of the catalogue's packs
};
FIELDS(ReviveNowController, pack, imgMainBoost, txtNum)
