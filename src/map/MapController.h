#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"

// The map of a hospital with everything that lives on it.
class MapController final : public Single<MapController>
{
public:
    void OnCreate() override;
    void OnFirstFrame() override;

    static void RandomMCPopup() { NotBuilt("the nurse's outfit of the day"); }
};
FIELDS(MapController)
