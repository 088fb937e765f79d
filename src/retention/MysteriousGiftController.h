/*
 * A popup with two ways out, the advert or the close button, so that each offer ends as taken or
 * refused.
 */
#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "scene/ClipPlayer.h"

// Offers the mysterious gift for an advert.
class MysteriousGiftController final : public Single<MysteriousGiftController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIMysteriousGift;

    Ref<Button> btnWatch;
    Ref<ClipPlayer> animScroll; // what may be in it

    void OnFirstFrame() override;
    void OnDisable() override;
    void InitButtonEvents() override;

    void OnClickBtnWatch();
    void OnClickBtnClose() override;
    // Left empty on purpose: a tap beside the popup must not close it without counting a refusal.
    void OnClickBtnOutside() override {}

private:
    void Give();
};
FIELDS(MysteriousGiftController, btnWatch, animScroll)
