#pragma once

#include "core/Fields.h"
#include "foundation/SingletonPersistent.h"

// What the support is told about the player who asks.
struct SupportPlayer
{
    std::string userId, userName, userTag;
    std::string customData; // JSON
};

// The game's support. No outside service is behind it: whatever is asked for opens the answers that come with the game.
class AIHelpServiceManager final : public SingletonPersistent<AIHelpServiceManager>
{
public:
    bool hasNewMessage = false;
    int unreadMsgCount = 0;
    SupportPlayer player; // as last told

    void DoInit() { UpdateUserInfo(); }
    void UpdateUserInfo();
    void ShowConversationWithConfig() { ShowFAQsWithConfig(); }
    void ShowFAQsWithConfig();
    void ShowMissKeyMessage() { ShowFAQsWithConfig(); }
    void ShowCustomRateMessage() { ShowFAQsWithConfig(); }
    void OnUnreadMessages(int count); // the service has counted the replies
    void Reset();                     // everything is read

    void Answer(); // a new message, or else the answers
};
