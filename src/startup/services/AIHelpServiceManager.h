#pragma once

#include "foundation/NotBuilt.h"
#include "foundation/SingletonPersistent.h"

// The chat with the game's support.
class AIHelpServiceManager final : public SingletonPersistent<AIHelpServiceManager>
{
public:
    void DoInit() { NotBuilt("the support chat"); }
};
