/*
 * Checks the global events of the event manager: how often a handler is called, and how sender
 * profiles from a server reply are joined to chat messages before these are handed out. Chat
 * stands in as the receiver and keeps what it was told.
 */
#include "foundation/EventManager.h"

#include "core/GameObject.h"
#include "social/MessageData.h"

namespace
{
class Chat final : public Component
{
public:
    EventManager::Messages shown;
    int refreshed = 0;

    void Show(const EventManager::Messages& messages) { shown = messages; }
    void Refresh() { ++refreshed; }
};
}

TEST(EventManager, TheSameListenerTwiceIsToldTwiceUntilOneLeaves)
{
    const auto chat = GameObject::Create("chat")->Add<Chat>();
    const Handler<> refresh{&*chat, &Chat::Refresh};
    EventManager::onCheckShowNoti += refresh;
    EventManager::onCheckShowNoti += refresh;
    EventManager::RaiseOnCheckShowNotiEvent();
    EXPECT_EQ(chat->refreshed, 2);

    // Takes away one of the two entries, so the next event adds one: 2 + 1 = 3.
    EventManager::onCheckShowNoti -= refresh;
    EventManager::RaiseOnCheckShowNotiEvent();
    EXPECT_EQ(chat->refreshed, 3);
}

TEST(EventManager, ChatMessagesCarryTheProfilesOfTheirSenders)
{
    const auto chat = GameObject::Create("chat")->Add<Chat>();
    EventManager::onGetChatCurrentMsgEvent += {&*chat, &Chat::Show};
    MessageData known, unknown;
    known.user_id = 12;
    unknown.user_id = 40;
    unknown.fullname = "Old name";

    // The reply is keyed by user id. Both messages of user 12 get the profile, its avatar_id
    // turned from text to a number; user 40 is not in it and keeps the old name.
    EventManager::ParseResulToObject(R"({"12":{"avatar_id":"3","fullname":"Ann","avatar_frame":2,"avatar_url":"pic"}})",
                                     {known, unknown, known});

    ASSERT_EQ(chat->shown.size(), 3u);
    EXPECT_EQ(chat->shown[2].fullname, "Ann");
    EXPECT_EQ(chat->shown[2].avatar_id, 3);
    EXPECT_EQ(chat->shown[2].avatar_frame, 2);
    EXPECT_EQ(chat->shown[2].avatar_url, "pic");
    EXPECT_EQ(chat->shown[1].fullname, "Old name");
}

TEST(EventManager, AnUnreadableReplyHidesNoMessage)
{
    const auto chat = GameObject::Create("chat")->Add<Chat>();
    EventManager::onGetChatCurrentMsgEvent += {&*chat, &Chat::Show};
    // No JSON, no object, a key that is no number, and an avatar that is none: the message is
    // passed on each time.
    for (const auto* reply : {"<html>", "[]", R"({"x": {}})", R"({"12":{"avatar_id":"x"}})"})
    {
        chat->shown.clear();
        EXPECT_NO_THROW(EventManager::ParseResulToObject(reply, {MessageData()})) << reply;
        EXPECT_EQ(chat->shown.size(), 1u) << reply;
    }
}
