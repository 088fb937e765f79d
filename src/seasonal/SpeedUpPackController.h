/*
 * A popup with a single pack, whose first reward is shown a second time through txtPoint and
 * imgPoint; UpdateUI reads the pack anew each time.
 */
#pragma once

#include "core/Single.h"
#include "offers/OfferPack.h"
#include "popups/PopWindowsBase.h"

// Sells season points.
class SpeedUpPackController final : public Single<SpeedUpPackController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UISpeedUpPack;

    Ref<OfferPack> pack;
    Ref<Label> txtPoint;
    Ref<Image> imgPoint;

    void OnFirstFrame() override;
    void UpdateUI() override;
};
FIELDS(SpeedUpPackController, pack, txtPoint, imgPoint)
