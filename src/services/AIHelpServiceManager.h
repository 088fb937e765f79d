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
    void ShowFAQsWithConfig();
    void ShowConversationWithConfig() { Welcome("AIHelp/aihelp_chat_custom_message"); }
    void ShowMissKeyMessage() { ShowConversationWithConfig(); }
    void ShowCustomRateMessage() { Welcome("AIHelp/message_rate"); }
    void OnUnreadMessages(int count); // the service has counted the replies
    void Reset();                     // everything is read

    void Answer(); // a new message, or else the answers

private:
    void Welcome(const char* term);
};
