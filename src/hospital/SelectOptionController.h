#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "popups/PopWindowsBase.h"

// Lets the player choose how a new piece of decoration looks.
class SelectOptionController final : public Single<SelectOptionController, PopWindowsBase>
{
public:
    int IDItem = 0; // that is to be bought

    bool OnBackKey() override
    {
        OnClickBackUnlock();
        return true;
    }
    void OnClickBackUnlock() { NotBuilt("the choice of decoration"); }
};
