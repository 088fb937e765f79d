#pragma once

#include "core/Single.h"

// Runs the game in which pins are pulled.
class PullPinGameController final : public Single<PullPinGameController>
{
public:
    bool isPause = false, isWin = false;
    void GameWin() {}
};
