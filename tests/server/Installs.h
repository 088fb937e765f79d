#pragma once

#include "GameServer.h"
#include "Wardvale.h"
#include "app/TestGame.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "foundation/Services.h"
#include "map/MapChain.h"
#include "net/NetworkLink.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "server/APIServerManager.h"
#include "server/ServerLogin.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "tutorial/TutorialManage.h"

#include <csignal>
#include <functional>
#include <gtest/gtest.h>
#include <sys/wait.h>

// Devices that play on one server, one after the other. Each has its own files, and each start is a process of its own,
// which may be killed at any moment.
class Installs : public testing::Test
{
protected:
    ~Installs() override
    {
        std::error_code ignored;
        std::filesystem::remove_all(folder, ignored);
    }

    // From a start of the game on. `frames` later it is killed; 0: it ends as it should.
    void Start(const std::string& device, int frames, const std::function<void(TestGame&)>& play)
    {
        ++starts;
        const pid_t process = fork();
        if (process == 0)
        {
            Run(device, frames, play);
            std::_Exit(HasFailure());
        }
        int status = 0;
        waitpid(process, &status, 0);
        EXPECT_TRUE(WIFSIGNALED(status) ? WTERMSIG(status) == SIGKILL : WEXITSTATUS(status) == 0) << device;
    }

    // With the account that all devices have.
    static void Connect(TestGame& game)
    {
        UIController::InitUILoginFB();
        game.Seconds(1);
        game.Tap("btnLogin");
        game.Seconds(8);
    }
    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }
    static const DataWorldmap& Map() { return DataManager::GetDataWorldmap(1); }

    GameServer server;
    double pause = 24 * 60 * 60; // seconds from one start to the next
    bool chats = false;          // the team chat answers as soon as somebody has spoken

private:
    void Run(const std::string& device, int frames, const std::function<void(TestGame&)>& play)
    {
        TestGame::game = Wardvale();
        TutorialManage::isOff = true;
        TestGame game;
        Clocks::SetByHand(TestGame::kStart + starts * pause);
        Files::DataFolder(folder / device);
        Preferences::Open(Files::DataFolder() / "preferences.db");
        server.Serve();
        NetworkLink::SetByHand(true);
        setenv("WARDVALE_SERVER", server.address.c_str(), 1);
        Services::Start();
        MapChain::Only({});
        GameSetting::TimeWelcomeBack = std::numeric_limits<int>::max(); // which would give presents of its own
        FacebookManager::account = {"77", "Ann", "secret"};
        ConnectDB::LoadDataGame();
        ConnectDB::LoadBoostData();
        if (chats)
            server.SettleOften();
        if (frames > 0)
            World::AddStep(Phase::Picture,
                           [left = frames]() mutable
                           {
                               if (--left == 0)
                                   raise(SIGKILL);
                           });
        GameSetting::GetCurrentSceneMap();
        Scenes::Open(GameSetting::CurrentSceneMap);
        APIServerManager::Begin();
        game.Seconds(1);
        play(game);
        Preferences::Close();
    }

    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("installs-" + std::to_string(getpid()));
    int starts = 0;
};
