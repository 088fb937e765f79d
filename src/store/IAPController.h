#pragma once

#include "foundation/NotBuilt.h"

// Sells things for money.
class IAPController
{
public:
    static void DoInit() { NotBuilt("purchases"); }
};
