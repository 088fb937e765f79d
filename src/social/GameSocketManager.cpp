/*
 * Keeps the connection to the chat's server and the player's place in it. InitSocket opens it,
 * "connect" makes it say who plays, and a successful answer binds the team events and sets
 * isIdentified; from then on OnFrame joins the topic of the player's team. What arrives is parsed
 * by the result types and raised through EventManager. What is sent to the team passes EmitToTeam,
 * which drops it unless IsReady. Both isIdentified and topic belong to one connection and start
 * afresh with the next.
 */
#include "social/GameSocketManager.h"

#include "core/Log.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "foundation/APIConstants.h"
#include "foundation/EventManager.h"
#include "foundation/GameConstan.h"
#include "server/APIServerManager.h"
#include "social/GameSocketResult.h"
#include "social/SocialDataManager.h"

#include <SDL_platform.h>
#include <nlohmann/json.hpp>

using namespace DataKey::CommonKey;

namespace
{
using Arguments = SocketIo::Arguments;

// Means both no team and no topic, so a real team can't have this id.
constexpr int kNoTeam = 0;

// Looked up anew each frame by NeedJoinOrLeaveTopic, so joining, leaving or changing a team needs
// no call to this class.
int MyTeam()
{
    const auto known = SocialDataManager::Instance;
    return known && known->IsJoinTeam() ? known->teamData()->id : kNoTeam;
}

void OnNewMsg(const Arguments& arguments)
{
    const SocketNewMsgResult result(arguments);
    if (result.IsSuccess() && result.msgData)
        EventManager::RaiseNewMsgRecieveEvent(*result.msgData);
}

// Unlike OnNewMsg, this passes the message on whatever the status is.
void OnRequestChange(const Arguments& arguments)
{
    if (const SocketNewMsgResult result(arguments); result.msgData)
        EventManager::RaiseNewMsgRecieveEvent(*result.msgData);
}

void OnCurrentMsg(const Arguments& arguments)
{
    const SocketCurrentMsgResult result(arguments);
    if (result.IsSuccess() && result.messageDatas)
        EventManager::RaiseGetChatCurrentMsgEvent(*result.messageDatas);
}

void OnAccepted(const Arguments& arguments)
{
    SocketNewMsgResult result(arguments);
    if (!result.msgData)
        return;
    // The outcome travels inside the message, 0 for success and 1 for failure, so listeners hear
    // of both.
    result.msgData->msg_error = result.IsSuccess() ? 0 : 1;
    EventManager::RaiseAcceptItemEvent(*result.msgData);
}

void OnRequestRemoved(const Arguments& arguments)
{
    const SocketRequestRemoveResult result(arguments);
    // Missing data leaves the list empty too, and then nothing is raised.
    if (!result.listRequestRemoved.empty())
        EventManager::RaiseTeamHasRemoveEvent(result.listRequestRemoved);
}

void OnRequestTime(const Arguments& arguments)
{
    if (const SocketRequestTimeResult result(arguments); result.times)
        EventManager::RaiseGetTimeRequestEvent(result.times->boost, result.times->heart, result.times->server);
}

// Somebody who was removed while his connection was away hears of it here.
void OnTopicAnswer(const Arguments& arguments)
{
    // The status starts empty, so an answer that can't be parsed counts as a refusal as well.
    GameSocketResultBase result;
    result.Parse(arguments);
    if (!result.IsSuccess())
        EventManager::RaiseOnTeamEditEvent();
}

// A request for help moves the time of the next one, so the times are asked for again; they come
// back through OnRequestTime.
void AskForTimes(const Arguments&)
{
    GameSocketManager::Instance->EmitGetUserRequestTime();
}

// Bound once the server has accepted the player.
const std::pair<const char*, void (*)(const Arguments&)> kTeamEvents[] = {
    {"team_join_topic_result", OnTopicAnswer},
    {"team_accept_request_heart_result", OnAccepted},
    {"team_accept_request_boost_result", OnAccepted},
    {"team_send_request_heart_result", AskForTimes},
    {"team_send_request_boost_result", AskForTimes},
    {"team_chat_send_message_result", OnNewMsg},
    {"team_get_current_message_result", OnCurrentMsg},
    {"team_has_request_change_result", OnRequestChange},
    {"team_accept_request_join_result", [](const Arguments&) { EventManager::RaiseAcceptOrRejectEvent(true); }},
    {"team_reject_request_join_result", [](const Arguments&) { EventManager::RaiseAcceptOrRejectEvent(false); }},
    {"team_has_request_remove_result", OnRequestRemoved},
    {"team_user_request_time_result", OnRequestTime},
    {"team_edit_result", [](const Arguments&) { EventManager::RaiseOnTeamEditEvent(); }},
};
}

void GameSocketManager::OnCreate()
{
    SingletonPersistent::OnCreate();
    // Set here because InitSocket reads the URL later and opens nothing while it is empty.
    APIConstants::API_SOCKET_URL = APIServerManager::Instance->type_server == SERVER_TYPE::Dev ? devServer : liveServer;
    const char* const local = std::getenv("WARDVALE_SERVER"); // see tools/server
    // A value from the environment wins over both servers. It is cut at its last "apix", so
    // "host/apix/v1" becomes "host/socket.io/"; without "apix" the whole value is kept and
    // "socket.io/" is appended.
    if (local && *local)
        APIConstants::API_SOCKET_URL =
            std::string(local).substr(0, std::string_view(local).rfind("apix")) + "socket.io/";
}

void GameSocketManager::OnEnable()
{
    // The "before" events announce the player's leaving, and the "after" events open a new
    // connection for whoever plays then.
    EventManager::onAfterLoginEvent += {this, &GameSocketManager::OnAfterLogin};
    EventManager::onBeforeLoginEvent += {this, &GameSocketManager::DisconnectSocket};
    EventManager::onBeforeChooseDataEvent += {this, &GameSocketManager::OnBeforeChooseData};
    EventManager::onAfterChooseDataEvent += {this, &GameSocketManager::InitSocket};
    EventManager::onLogoutEvent += {this, &GameSocketManager::CloseSocket};
}

void GameSocketManager::OnDisable()
{
    // Mirrors OnEnable pair by pair; a listener added there needs its removal here.
    EventManager::onAfterLoginEvent -= {this, &GameSocketManager::OnAfterLogin};
    EventManager::onBeforeLoginEvent -= {this, &GameSocketManager::DisconnectSocket};
    EventManager::onBeforeChooseDataEvent -= {this, &GameSocketManager::OnBeforeChooseData};
    EventManager::onAfterChooseDataEvent -= {this, &GameSocketManager::InitSocket};
    EventManager::onLogoutEvent -= {this, &GameSocketManager::CloseSocket};
    // The socket's handlers hold this object, so the socket is given up together with the
    // listeners.
    CloseSocket();
}

void GameSocketManager::OnFrame()
{
    // This copy also keeps the socket alive until Update returns, even if one of its handlers
    // calls CloseSocket.
    const auto socket = socialSocket; // which an event may replace
    if (!socket)
        return;
    socket->Update();
    // Asks the member, not the local copy, since Update may have changed it. A lost connection
    // ends the identification, and the next "connect" begins it again.
    isIdentified = isIdentified && socialSocket && socialSocket->IsConnected();
    NeedJoinOrLeaveTopic();
}

// --- the connection

void GameSocketManager::InitSocket()
{
    // Comes before the checks, so a server that is switched off leaves no old connection behind.
    CloseSocket();
    if (!APIServerManager::IsOn() || APIConstants::API_SOCKET_URL.empty())
        return;
    socialSocket = std::make_shared<SocketIo>(APIConstants::API_SOCKET_URL);
    socialSocket->On("connect", [this](const Arguments&) { OnConnectSocket(); });
    socialSocket->On("user_connect_socket_result", [this](const Arguments& arguments) { OnIdentified(arguments); });
    socialSocket->On("reconnecting", [](const Arguments&) { Log::Warning("the team chat is lost"); });
    socialSocket->On("reconnect", [](const Arguments&) { Log::Info("the team chat is back"); });
}

void GameSocketManager::CloseSocket()
{
    // The three change together: without a socket there is neither an identified player nor a
    // topic.
    socialSocket.reset();
    isIdentified = false;
    topic = kNoTeam;
}

void GameSocketManager::DisconnectSocket()
{
    // A player known to have no team leaves without a word; if the social data doesn't exist yet,
    // the message is sent all the same.
    if (SocialDataManager::Instance && !SocialDataManager::Instance->teamData())
        return;
    EmitSocket("user_disconnect_socket",
               {{"login_type", static_cast<int>(DataLoginUtils::SyncLoginType())},
                {"username", DataManager::GetDataModel().common.GetString(PlayerName, PlayerNameDefault)},
                {"user_id", DataLoginUtils::SyncUserId()},
                {"device_id", DataLoginUtils::GetDeviceID()}});
    // Until the server identifies the player again, OnFrame joins no topic and IsReady refuses.
    isIdentified = false;
}

void GameSocketManager::ShutDownAllEvents()
{
    if (socialSocket)
        socialSocket->OffAll();
    isIdentified = false;
}

void GameSocketManager::OnBeforeChooseData()
{
    // The farewell goes first. It may return early with isIdentified still set, which
    // ShutDownAllEvents then clears in any case.
    DisconnectSocket();
    ShutDownAllEvents();
}

void GameSocketManager::OnConnectSocket()
{
    // With team 12 and a topic still at 12, NeedJoinOrLeaveTopic would see no difference and never
    // join on the new connection; at 0 it joins again.
    isIdentified = false;
    topic = kNoTeam; // a new connection hears nothing yet
    EmitSocket("user_connect_socket", {{"login_type", static_cast<int>(DataLoginUtils::SyncLoginType())},
                                       {"username", DataLoginUtils::GetUserName()},
                                       {"user_id", DataLoginUtils::SyncUserId()},
                                       {"device_id", DataLoginUtils::GetDeviceID()},
                                       {"client_type", SDL_GetPlatform()},
                                       {"client_version", GameConstan::AppVersion}});
}

void GameSocketManager::OnIdentified(const Arguments& arguments)
{
    GameSocketResultBase result;
    result.Parse(arguments);
    // After a refusal isIdentified stays false, so no team event is bound and no topic is joined.
    if (!result.IsSuccess())
        return;
    // The handlers are bound before isIdentified lets OnFrame join a topic, so the answer to the
    // join finds its listener.
    SubscribeSocialEvent();
    isIdentified = true;
}

void GameSocketManager::SubscribeSocialEvent()
{
    UnsubscribeSocialEvent(); // the server may accept the player twice
    for (const auto& [event, heard] : kTeamEvents)
        socialSocket->On(event, heard);
}

// Takes off just the events of the table; the handlers that InitSocket has bound stay.
void GameSocketManager::UnsubscribeSocialEvent()
{
    for (const auto& [event, heard] : kTeamEvents)
        socialSocket->Off(event);
}

// --- the team

void GameSocketManager::NeedJoinOrLeaveTopic()
{
    const int team = MyTeam();
    if (!isIdentified || team == topic)
        return;
    // The topic is taken over on sending, without waiting for the answer, so the next frame
    // doesn't send again. Going from team 12 to 15 joins 15 and leaves 12; going from 12 to none
    // only leaves 12.
    const int left = std::exchange(topic, team);
    if (team != kNoTeam)
        EmitSocket("team_join_topic", {{"team_id", team}});
    if (left != kNoTeam)
        EmitSocket("team_leave_topic", {{"team_id", left}});
    // Raised last, when the topic is set and IsReady can hold, so a listener can ask for the
    // earlier messages at once.
    if (team != kNoTeam)
        onTopicJoined.Raise();
}

bool GameSocketManager::IsReady() const
{
    // isIdentified is tested first: it is cleared wherever the socket is dropped, so the pointer
    // isn't followed when there is none.
    return isIdentified && topic != kNoTeam && socialSocket->IsConnected();
}

// The payload goes as one text.
void GameSocketManager::EmitSocket(const std::string& event, const Json& payload)
{
    // Without a socket the event is dropped, not kept for later.
    if (socialSocket)
        socialSocket->Emit(event, {JsonText(payload)});
}

void GameSocketManager::EmitToTeam(const std::string& event)
{
    EmitToTeam(event, Json::object());
}

void GameSocketManager::EmitToTeam(const std::string& event, const Json& more)
{
    if (!IsReady())
        return;
    Json payload{{"team_id", topic}};
    // Fields of the caller win over those set here if the names are equal.
    payload.update(more);
    EmitSocket(event, payload);
}

void GameSocketManager::Say(const Json& more, const std::string& text)
{
    // Defaults come first, the caller's fields may replace them, and msg is written last, so the
    // text given is the one that is sent.
    Json payload{{"request_type", -1},
                 {"user_id", DataLoginUtils::SyncUserId()},
                 {"fullname", DataLoginUtils::SyncFullName()},
                 {"avatar_id", DataManager::GetDataModel().common.GetInt(PlayerAvatarID, 1)},
                 {"avatar_url", DataManager::m_DataSocial().fbAvatarUrl()}};
    payload.update(more);
    payload["msg"] = text;
    EmitToTeam("team_chat_send_message", payload);
}

void GameSocketManager::SendChatMsg(const std::string& text)
{
    Say(Json::object(), text);
}

void GameSocketManager::SendStickerMsg(int sticker, int category)
{
    // The sticker's number is also the text: sticker 5 goes with sticker_id 5 and the msg "5".
    Say({{"sticker_id", sticker}, {"sticker_cate", category}}, std::to_string(sticker));
}

void GameSocketManager::SendRequestBoost(int boost)
{
    EmitToTeam("team_send_request_boost", {{"boost_id", boost}});
}

void GameSocketManager::AcceptRequestHeart(int request)
{
    EmitToTeam("team_accept_request_heart", {{"request_id", request}});
}

void GameSocketManager::AcceptRequestBoost(int request)
{
    EmitToTeam("team_accept_request_boost", {{"request_id", request}});
}

// The answer arrives at OnCurrentMsg, which hands the list to EventManager.
void GameSocketManager::EmitTeamGetCurrentMsg()
{
    EmitToTeam("team_get_current_message", {{"user_id", DataLoginUtils::SyncUserId()}});
}
