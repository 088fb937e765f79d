#pragma once

#include "foundation/NotBuilt.h"
#include "foundation/SingletonPersistent.h"

// The chat with the game's support.
class AIHelpServiceManager final : public SingletonPersistent<AIHelpServiceManager>
{
public:
    bool hasNewMessage = false;

    void DoInit() { NotBuilt("the support chat"); }
    void ShowConversationWithConfig() { NotBuilt("the support chat"); }
    void ShowFAQsWithConfig() { NotBuilt("the support chat"); }
    void ShowMissKeyMessage() { NotBuilt("the support chat"); }
    void Reset() { hasNewMessage = false; } // everything is read
};
