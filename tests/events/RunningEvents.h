#pragma once

#include "core/Clocks.h"
#include "events/EventEmergencyRushManager.h"
#include "events/EventRacingManager.h"
#include "server/RunningServer.h"
#include "storage/Records.h"

#include <nlohmann/json.hpp>

// A test of the live events, for a player who has reached them. It is Monday, 10 o'clock: the week's race is announced
// and begins at noon; on Friday at noon it ends.
class RunningEvents : public RunningServer
{
protected:
    static constexpr int kLevel = 30;

    RunningEvents()
    {
        GameSetting::Open_event_Racing = 1;
        SetLevel(kLevel);
        MapChain::Only({MapStep::CanAutoShowRewardEmergencyRush, MapStep::CanShowEventPopupEventRacing,
                        MapStep::CanShowRewardEventRacing});
    }

    void Pass(double hours)
    {
        Clocks::Step(hours * 3600);
        Play(0.1);
    }
    void Ask(const std::string& protocol, const std::string& id, const std::string& type, const std::string& hours)
    {
        server.Ask(protocol, {{"id", id}, {"type", type}, {"hours", hours}});
    }
    // His account has a game of its own on the server, of which this device knows nothing.
    void ConnectKnownAccount(const std::string& save = "{}")
    {
        const char* const kDevice = "Other";
        const auto answer =
            server.Ask("user_login_by_cloud_username", {{"username", "77"}, {"token", "secret"}}, kDevice);
        const std::string id = std::to_string(ParseJson(answer).at("data").at("user_id").get<int>());
        server.Ask("user_sync_data", {{"user_id", id}, {"device_id", kDevice}, {"data_sync", save}}, kDevice);
        FacebookManager::account = {"77", "Ann", "secret"};
        ServerLogin::Instance->LoginByFacebook();
        Play(8);
        EXPECT_EQ(std::to_string(DataLoginUtils::SyncUserId()), id);
    }
    // A level of that many points is won.
    void Win(int points)
    {
        EventRacingManager::AddScore(RaceScore::MedicineServed, points);
        EventRacingManager::PushScore();
        Play(0.2);
    }
    static int Coins() { return DataManager::GetDataWorldmap(1).CurrentCoin(); }
    void CloseAll()
    {
        Interface().ClearAllPopWindows();
        Play(1);
    }
    bool Opens(const char* popup)
    {
        return game.Until([popup] { return Interface().IsActivePopup(popup); }, 20);
    }
};
