#pragma once

#include "foundation/Event.h"
#include "foundation/SingletonPersistent.h"
#include "net/SocketIo.h"

#include <memory>

// The team chat's connection: says who plays, follows the player's team, carries what is said and asked, and turns what
// comes back into events of EventManager. Screens never touch the connection itself.
class GameSocketManager final : public SingletonPersistent<GameSocketManager>
{
public:
    // The team's news arrive from now on; what was said before has to be asked for.
    static inline Event<> onTopicJoined;

    std::string devServer, liveServer; // "https://…/socket.io/"
    std::shared_ptr<SocketIo> socialSocket;

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void InitSocket(); // a new connection
    void CloseSocket();
    void DisconnectSocket(); // only tells that the player leaves
    void ShutDownAllEvents();

    // Whether the team would hear the player now. What is sent otherwise is lost.
    bool IsReady() const;

    void SendChatMsg(const std::string& text);
    void SendStickerMsg(int sticker, int category);
    void SendRequestHearts() { EmitToTeam("team_send_request_heart"); }
    void SendRequestBoost(int boost);
    void AcceptRequestHeart(int request);
    void AcceptRequestBoost(int request);
    void EmitTeamGetCurrentMsg();
    void EmitGetUserRequestTime() { EmitToTeam("team_user_request_time"); }

private:
    void OnAfterLogin(bool, bool) { InitSocket(); }
    void OnBeforeChooseData();
    void OnConnectSocket();
    void OnIdentified(const SocketIo::Arguments& arguments);
    void SubscribeSocialEvent();
    void UnsubscribeSocialEvent();
    void NeedJoinOrLeaveTopic();

    void EmitSocket(const std::string& event, const Json& payload);
    void EmitToTeam(const std::string& event);
    void EmitToTeam(const std::string& event, const Json& more);
    void Say(const Json& more, const std::string& text);

    bool isIdentified = false;
    int topic = 0; // the team whose news arrive
};
FIELDS(GameSocketManager, devServer, liveServer)
