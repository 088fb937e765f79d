#pragma once

#include "foundation/NotBuilt.h"
#include "popups/PopWindowsBase.h"

// Tells what a mini-game pays.
class UIInfoMinigame final : public PopWindowsBase
{
public:
    void SetData() { NotBuilt("the rewards of a mini-game"); }
};
