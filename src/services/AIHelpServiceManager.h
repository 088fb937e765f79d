#pragma once

#include "foundation/SingletonPersistent.h"

// The game's support. No outside service is behind it: whatever is asked for opens the answers that come with the game.
class AIHelpServiceManager final : public SingletonPersistent<AIHelpServiceManager>
{
public:
    bool hasNewMessage = false;

    void DoInit() {}
    void ShowConversationWithConfig() { ShowFAQsWithConfig(); }
    void ShowFAQsWithConfig();
    void ShowMissKeyMessage() { ShowFAQsWithConfig(); }
    void ShowCustomRateMessage() { ShowFAQsWithConfig(); }
    void Reset() { hasNewMessage = false; } // everything is read

    void Answer(); // a new message, or else the answers
};
