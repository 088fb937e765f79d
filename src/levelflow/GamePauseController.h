#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "ui/PopWindowsBase.h"

// The pause of a level.
class GamePauseController final : public Single<GamePauseController, PopWindowsBase>
{
public:
    void Destroy() { NotBuilt("the pause"); }
    void OnClickBtnPlay() { NotBuilt("the pause"); }
};
