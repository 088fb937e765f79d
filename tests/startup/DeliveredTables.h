/*
 * Starts the game as somebody whose data folder already holds tables from a content server. A test
 * calls Deliver first, then ReachesMap, which loads the game from its first scene, and then
 * BeginsLevel. The network is off, so the delivered tables can't be replaced on the way.
 */
#pragma once

#include "Wardvale.h"
#include "app/TestGame.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "net/NetworkLink.h"
#include "scene/Scenes.h"
#include "startup/DataController.h"
#include "storage/Files.h"
#include "storage/Records.h"

#include <nlohmann/json.hpp>

// Somebody who has got tables from a content server before, and now starts the game.
class DeliveredTables : public testing::Test
{
protected:
    DeliveredTables()
    {
        NetworkLink::SetByHand(false);
        // StartTest finds this key missing whenever a database was not accepted, so a delivered
        // one needs it, with the version that is running.
        Preferences::SetString("VersionApp", GameConstan::AppVersion);
        GameObject::Create("server")->Add<Server>();
    }

    static std::string File(const std::string& table) { return table + ".json"; }
    // Reads the table as shipped, and value() throws if there is no such file.
    static Json BuiltIn(const std::string& table)
    {
        return ParseJson(Files::Read(Files::ShippedFolder() / "Data" / File(table)).value());
    }
    static void Deliver(const std::string& table, const Json& json)
    {
        Files::Write(Files::DataFolder() / "Database" / File(table), json.dump());
    }

    bool ReachesMap()
    {
        Scenes::Open("SceneDownload");
        return game.Until([this] { return Scenes::Current().starts_with("MapHos") && game.CanTap("btnPlay"); }, 30);
    }
    bool BeginsLevel()
    {
        constexpr const char* kPlay = "UISellectLevel/window/buttons/play";
        game.Tap("btnPlay");
        if (!game.Until([this] { return game.CanTap(kPlay); }, 10))
            return false;
        game.Tap(kPlay);
        return game.Until([] { return GameSetting::LevelRuns(); }, 10);
    }

    TestGame game{Known()};

private:
    // Gives the shipped loading scene a content server.
    class Server final : public Component
    {
    public:
        void OnCreate() override
        {
            // Without this the object would go with the scene in which it was made and miss the
            // loading scene.
            Object()->Persistent(true);
            Scenes::WhenLoaded({this, &Server::OnSceneLoaded});
        }
        void OnSceneLoaded(const std::string&)
        {
            // Scenes without a DataController are passed over.
            if (DataController::Instance)
                DataController::Instance->contentServer = "https://localhost";
        }
    };

    static std::uint64_t Known()
    {
        // Runs while the argument for the member game is worked out, so the description of the
        // game is in place before TestGame is built.
        TestGame::game = Wardvale();
        return 1;
    }
};
