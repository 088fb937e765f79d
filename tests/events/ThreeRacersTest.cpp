/*
 * Lets three devices take turns in one race and one rush while pushes fail, answers are delayed
 * and games are cut short. Each start of the game goes through Play, which reads both events and
 * joins them before the round's own part runs. Win gives the rush ten times the race's points, so
 * the two scores check each other. At the end each player comes back undisturbed, pushes what is
 * left, and the game's own sums are compared with the rows on the server's boards.
 */
#include "../server/Installs.h"
#include "data/DataLoginUtils.h"
#include "events/EventEmergencyRushManager.h"
#include "events/EventRacingManager.h"

#include <random>

using Race = EventRacingManager;
using Rush = EventEmergencyRushManager;

namespace
{
struct ThreeRacers : Installs
{
    ThreeRacers()
    {
        pause = 600;
        const auto announce = [this](TestGame&) // on the game's clock
        {
            // The end lies ninety hours off, so that neither event is over before the last player
            // has been checked.
            for (const char* const event : {"set_race", "set_rush"})
                server.Ask(event, {{"id", "900"}, {"type", "1"}, {"hours", "-1 -1 90 99"}});
        };
        Start("nobody", 0, announce);
    }

    // A start of the game, far enough for both events and in them.
    void Play(const std::string& device, int frames, const std::function<void(TestGame&)>& play)
    {
        Start(device, frames,
              [&](TestGame& game)
              {
                  GameSetting::Open_event_Racing = 1;
                  Map().Level(40);
                  Race::GetData();
                  Rush::GetData();
                  game.Seconds(0.2);
                  // A later start of the same device may find the race already joined.
                  if (Race::JoinEvent() == 0)
                      Race::JoinGroup();
                  Rush::JoinGroup();
                  game.Seconds(0.2);
                  play(game);
              });
    }
    static void Win(int points)
    {
        // No time passes between the two events' points, so a game that is cut short cannot have
        // won the one without the other.
        Race::AddScore(RaceScore::MedicineServed, points);
        Race::PushScore();
        Rush::AddScore(10 * points);
        Rush::PushScore();
    }
    static int Own(const EventBoard::Rows& rows)
    {
        // Ranks count from 1, so rank 3 is the row at index 2. Rank 0 means that the player has no
        // row; -1 then matches no score.
        const int rank = EventBoard::Rank(rows);
        return rank == 0 ? -1 : rows.at(static_cast<std::size_t>(rank - 1)).score;
    }
};
}

// Answers that are late, lost or cut off, a game that is killed at any moment: in the end the server has counted just
// what each of them has won.
TEST_F(ThreeRacers, LoseNoPointAndWinNoneTwice)
{
    const std::array<std::string, 3> players{"ann", "ben", "cid"};
    // A fixed seed lets a failure be repeated with the same build. draw(5) gives 0 to 4.
    std::mt19937 chance(3);
    const auto draw = [&](int below) { return static_cast<int>(chance() % static_cast<unsigned>(below)); };
    for (int round = 0; round < 12; ++round)
    {
        // "lost" stands here twice, so it is drawn twice as often as each of the others.
        const std::array<const char*, 5> faults{"lost", "503", "half", "empty", "lost"};
        for (const char* const push : {"event_racing_add_multi", "event_rush_add_multi"})
        {
            server.Fault(push, faults.at(static_cast<std::size_t>(draw(5))), 1 + draw(2));
            server.Delay(push, draw(4));
        }
        // About half of the rounds play to their end, which is what 0 asks for; the others are cut
        // off after 120 to 319 frames.
        const int frames = draw(2) == 0 ? 0 : 120 + draw(200);
        Play(players.at(static_cast<std::size_t>(round % 3)), frames,
             [&](TestGame& game)
             {
                 for (int level = 0; level < 4; ++level)
                 {
                     Win(1 + draw(20));
                     game.Seconds(0.5 * draw(4));
                 }
             });
    }
    for (const std::string& player : players)
        Play(player, 0,
             [&](TestGame& game)
             {
                 // Pushes that still meet an old fault are repeated with the next win, so six of
                 // them with pauses clear the rest.
                 for (int i = 0; i < 6; ++i) // what faults are left
                 {
                     Win(1);
                     game.Seconds(4);
                 }
                 EXPECT_EQ(Race::ERScoreNeedPush(), 0) << player;
                 const std::pair won(Race::ScoreERCurrent(), Rush::TotalScore());
                 // Six points come from the loop above alone; more than that shows that points of
                 // the rounds have survived too.
                 EXPECT_GT(won.first, 6) << player;
                 EXPECT_EQ(won.second, 10 * won.first) << player;
                 // Emptied, so that the row checked below can come from this fetch only.
                 Race::ListItemLeaderBoard.clear();
                 Race::GetLeaderBoard({});
                 Rush::GetLeaderBoard(RushBoard::Total, {});
                 game.Seconds(0.2);
                 EXPECT_EQ(Own(Race::ListItemLeaderBoard), won.first) << player;
                 EXPECT_EQ(Own(Rush::Board(RushBoard::Total)), won.second) << player;
             });
}
