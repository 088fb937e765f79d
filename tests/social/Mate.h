#pragma once

#include "../server/GameServer.h"
#include "net/SocketIo.h"
#include "storage/Records.h"

#include <nlohmann/json.hpp>

// Somebody else who plays on the same server, without a game: he asks it and hears the chat.
class Mate
{
public:
    Mate(GameServer& server, const std::string& name) : server(server), device("device of " + name)
    {
        const Json info{{"device_name", device}};
        const auto login =
            ParseJson(server.Ask("user_login_by_device_id", {{"device_id", device}, {"client_info", JsonText(info)}}));
        id = login.at("data").at("user_id");
        const Json save{{"world1_i", {{"ch", R"({"level":40})"}}}};
        Ask("user_sync_data", {{"device_id", device}, {"last_time_sync", ""}, {"data_sync", JsonText(save)}});
        Ask("user_change_profile",
            {{"new_profile",
              JsonText({{"fullname", name}, {"avatar_id", 2}, {"avatar_frame", 1}, {"avatar_url", ""}})}});
    }

    // The status of the answer.
    std::string Ask(const std::string& protocol, std::vector<std::pair<std::string, std::string>> form = {})
    {
        form.insert(form.begin(), {"user_id", std::to_string(id)});
        answer = ParseJson(server.Ask(protocol, std::move(form), device));
        return answer.at("status");
    }
    std::string Found(const std::string& team, int type = 0)
    {
        const std::string status = Ask("team_create", {{"team_name", team},
                                                       {"team_avatar_id", "7"},
                                                       {"team_type", std::to_string(type)},
                                                       {"team_description", "We help each other."},
                                                       {"require_star", "1"},
                                                       {"country", "United States"}});
        Ask("team_me");
        Learn();
        return status;
    }
    std::string Join(int id)
    {
        const std::string status = Ask("team_join", {{"team_id", std::to_string(id)}});
        Ask("team_me");
        Learn();
        return status;
    }

    // In the chat from now on.
    void Listen()
    {
        socket.emplace(server.ChatAddress());
        Until([&] { return socket->IsConnected(); });
        Emit("user_connect_socket", {{"user_id", id}, {"device_id", device}});
        Emit("team_join_topic", {{"team_id", team}});
    }
    void Emit(const std::string& event, Json form)
    {
        if (!form.contains("team_id"))
            form["team_id"] = team;
        socket->Emit(event, {JsonText(form)});
        server.Settle();
    }
    void Say(const std::string& text) { Emit("team_chat_send_message", {{"msg", text}}); }

    int id = 0, team = 0;
    Json answer;

private:
    void Learn()
    {
        const auto info = ParseJson(answer.at("data").at("team_info").get<std::string>());
        team = info.value("id", 0);
    }
    void Until(const std::function<bool()>& holds)
    {
        for (int i = 0; i < 1000 && !holds(); ++i)
        {
            server.Settle();
            socket->Update();
        }
    }

    GameServer& server;
    const std::string device;
    std::optional<SocketIo> socket;
};
