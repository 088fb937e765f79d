#pragma once

#include "foundation/NotBuilt.h"

// The rules of the piggy bank, which fills with gems at every won level.
class PiggyBankManager
{
public:
    static void ResetData() { NotBuilt("the piggy bank"); }
};
