#pragma once

#include "foundation/NotBuilt.h"
#include "levelflow/DGU_TYPE.h"
#include "popups/PopWindowsBase.h"

// Offers help for a level that is about to be lost.
class NeedMoreController final : public PopWindowsBase
{
public:
    static inline Ref<NeedMoreController> Instance;

    void SetData(DGU_TYPE) { NotBuilt("help for a level"); }
};
