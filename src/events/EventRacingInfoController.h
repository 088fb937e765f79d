#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Explains the race.
class EventRacingInfoController final : public Single<EventRacingInfoController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIEventRacingInfo;

    Ref<Image> imgItem2;
    std::vector<SpriteName> sprItem2; // by what the race counts
    Ref<Label> txtPoints;             // what brings them

    void UpdateUI() override;
};
FIELDS(EventRacingInfoController, imgItem2, sprItem2, txtPoints)
