/*
 * Completes the chat's messages with their senders' profiles before the listeners get them. One
 * request asks for the distinct senders, and the answer is matched to the messages by user id. The
 * event is raised as well when the request fails or its answer can't be read, then with the
 * messages as they came.
 */
#include "foundation/EventManager.h"

#include "core/Log.h"
#include "server/APIServerManager.h"
#include "server/ChangeProfileParam.h"
#include "social/APIGetDataUser.h"
#include "social/MessageData.h"
#include "storage/Records.h"

#include <algorithm>

namespace
{
// Names each sender once, in the order of first appearance: messages from 7, 9 and 7 give 7, 9.
std::vector<int> SendersOf(const EventManager::Messages& messages)
{
    std::vector<int> senders;
    for (const MessageData& message : messages)
        if (std::find(senders.begin(), senders.end(), message.user_id) == senders.end())
            senders.push_back(message.user_id);
    return senders;
}
}

void EventManager::RaiseGetChatCurrentMsgEvent(Messages datas)
{
    // With nobody listening the profiles would be fetched for nothing.
    if (!onGetChatCurrentMsgEvent.HasListeners())
        return;
    APIGetDataUser request;
    request.AddField("user_ids", ToText(SendersOf(datas)));
    APIServerManager::SendPostAPI(
        request,
        [datas](const APIResultBase& result)
        { ParseResulToObject(result.IsSucessRequest() ? result.data : "{}", datas); },
        [datas](int code, const std::string& error)
        {
            Log::Warning("the chat's senders look as they did: " + std::to_string(code) + " " + error);
            onGetChatCurrentMsgEvent.Raise(datas);
        });
}

void EventManager::ParseResulToObject(std::string_view profiles, Messages datas)
{
    try
    {
        // The whole answer is read before a message is touched, so a bad one changes none of them.
        // A sender missing from it keeps what his message brought.
        const auto byUser = FromText<OrderedMap<int, ChangeProfileParam>>(profiles, Reading::Lenient);
        for (MessageData& message : datas)
            if (const ChangeProfileParam* const profile = byUser.Find(message.user_id))
            {
                message.avatar_id = profile->avatar_id;
                message.avatar_frame = profile->avatar_frame;
                message.fullname = profile->fullname;
                message.avatar_url = profile->avatar_url;
            }
    }
    catch (const BadValue& error) // a single strange profile must not hide what all have said
    {
        Log::Warning("the chat's senders look as they did: " + std::string(error.what()));
    }
    onGetChatCurrentMsgEvent.Raise(datas);
}
