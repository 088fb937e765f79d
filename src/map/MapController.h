#pragma once

#include "foundation/NotBuilt.h"

// The map of a hospital with everything that lives on it.
class MapController
{
public:
    static void RandomMCPopup() { NotBuilt("the nurse's outfit of the day"); }
};
