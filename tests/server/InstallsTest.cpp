#include "GameServer.h"
#include "Wardvale.h"
#include "app/TestGame.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "foundation/Services.h"
#include "net/NetworkLink.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "server/APIServerManager.h"
#include "server/DataLoginUtils.h"
#include "server/MailBox.h"
#include "server/ServerLogin.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "storage/Records.h"
#include "tutorial/TutorialManage.h"

#include <csignal>
#include <functional>
#include <nlohmann/json.hpp>
#include <random>
#include <sys/wait.h>

namespace
{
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

    static int Gems() { return DataManager::m_DataCurrency().CurrentGem(); }
    static const DataWorldmap& Map() { return DataManager::GetDataWorldmap(1); }

    GameServer server;

private:
    void Run(const std::string& device, int frames, const std::function<void(TestGame&)>& play)
    {
        TestGame::game = Wardvale();
        TutorialManage::isOff = true;
        TestGame game;
        constexpr double kDay = 24 * 60 * 60;
        Clocks::SetByHand(TestGame::kStart + starts * kDay);
        Files::DataFolder(folder / device);
        Preferences::Open(Files::DataFolder() / "preferences.db");
        server.Serve();
        NetworkLink::SetByHand(true);
        setenv("WARDVALE_SERVER", server.address.c_str(), 1);
        Services::Start();
        GameSetting::TimeWelcomeBack = std::numeric_limits<int>::max(); // which would give presents of its own
        FacebookManager::account = {"77", "Ann", "secret"};
        ConnectDB::LoadDataGame();
        ConnectDB::LoadBoostData();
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

void Connect(TestGame& game)
{
    UIController::InitUILoginFB();
    game.Seconds(1);
    game.Tap("btnLogin");
    game.Seconds(8);
}
}

TEST_F(Installs, TheGameFollowsThePlayerToAnotherDevice)
{
    Start("phone", 0,
          [](TestGame& game)
          {
              Map().Level(45);
              Map().HospitalUnlocked(2);
              Connect(game);
          });
    Start("tablet", 0,
          [](TestGame& game)
          {
              EXPECT_EQ(Map().Level(), 1);
              Connect(game);
              EXPECT_EQ(Map().Level(), 45);
              EXPECT_EQ(Scenes::Current(), "MapHos2");
              EXPECT_EQ(Gems(), 10); // the thanks for connecting came once
              Map().Level(48);
              game.Seconds(6);
          });
    Start("phone", 0,
          [](TestGame& game)
          {
              game.Seconds(8);
              EXPECT_EQ(Map().Level(), 48);
          });
}

TEST_F(Installs, KilledAtAnyMomentEachPresentArrivesOnce)
{
    constexpr int kLetters = 6;
    const std::string letter = R"({"email_type":1,"gift":"[{\"type\":2,\"quantity\":5}]"})";
    Start("phone", 0,
          [&](TestGame&)
          {
              const std::string id = std::to_string(DataLoginUtils::SyncUserId());
              for (int i = 0; i < kLetters; ++i)
                  server.Ask("send_letter", {{"user_id", id}, {"letter", letter}});
          });

    const auto takeAll = [](TestGame& game)
    {
        MailBox::Fetch([](bool) {});
        game.Seconds(0.1);
        for (const EmailData& mail : std::vector(MailBox::datas))
        {
            if (MailBox::CanClaim(mail) && mail.title.empty())
                MailBox::Claim(mail, [](bool) {});
            game.Seconds(0.1);
        }
        game.Seconds(6);
    };
    std::mt19937 chance(1);
    for (int round = 0; round < 8; ++round)
    {
        server.Fault("all", round % 2 == 0 ? "lost" : "half");
        Start("phone", 60 + static_cast<int>(chance() % 60), takeAll);
        server.Kill();
        server.Start();
    }
    Start("phone", 0, takeAll);
    Start("phone", 0,
          [&](TestGame& game)
          {
              game.Seconds(6);
              EXPECT_EQ(Gems(), 5 * kLetters);
              const auto player = ParseJson(server.Player(DataLoginUtils::SyncUserId()));
              const auto currency = ParseJson(player.at("save").at("data").at("currency_i").get<std::string>());
              EXPECT_EQ(currency.at("player_gem"), 5 * kLetters);
          });
}
