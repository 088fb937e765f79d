#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "ui/Button.h"

// The map's buttons: the way to every feature.
class MapButtonController final : public Single<MapButtonController>
{
public:
    bool isClickSmile = false; // a star flies: the back key waits
    Ref<Button> btnDevice;

    void ClickWarningDecor() { NotBuilt("the achievement book"); } // on its page about building
};
FIELDS(MapButtonController, btnDevice)
