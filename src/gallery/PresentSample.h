#pragma once

#include "effects/GiftBoxBase.h"

// A box with a present that can be opened again and again.
class PresentSample final : public GiftBoxBase
{
public:
    void OnFirstFrame() override
    {
        Parent->Scale(0);
        confetti->Active(false);
        Init();
        btn_Box->AddListener([this] { Later("take", 1, [this] { btn_Countinue->Interactable(true); }); });
        ShowBox();
    }
    void EarnGift() override { OnFirstFrame(); }
};
FIELDS(PresentSample)
