#pragma once

#include "foundation/NotBuilt.h"
#include "ui/PopWindowsBase.h"

// The popup of a paused level.
class GamePauseController final : public PopWindowsBase
{
public:
    static inline Ref<GamePauseController> Instance;

    void Destroy() { NotBuilt("the pause popup"); }
    void OnClickBtnPlay() { NotBuilt("the pause popup"); }
};
