#pragma once

#include "foundation/NotBuilt.h"

// The decoration of the current hospital.
class DecorateManager
{
public:
    static void SortListDecor() { NotBuilt("the list of decoration"); } // what is bought first
};
