#include "Installs.h"
#include "data/DataLoginUtils.h"
#include "server/MailBox.h"
#include "storage/Records.h"

#include <nlohmann/json.hpp>
#include <random>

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
              GameSetting::RankMinigameRun(3); // no save carries it
              Connect(game);
              EXPECT_EQ(GameSetting::RankMinigameRun(), 0); // that was somebody else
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
