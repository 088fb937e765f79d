/*
 * Plays a hospital level by level with several kinds of players and prints how they did, as a
 * table or as a line of JSON for each level. Before each level the career goes shopping; then
 * every player tries the level with the same upgrades, over a range of seeds. The coins won are
 * added before the next level, so levels have to be played in order.
 */
#include "Career.h"

#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "foundation/Services.h"

#include <cstdio>
#include <future>

namespace
{
constexpr int kPurse = 600; // coins that somebody brings along from the hospital before

std::string List(const std::vector<int>& numbers)
{
    std::string text;
    for (const int number : numbers)
        text += (text.empty() ? "" : ", ") + std::to_string(number);
    return "[" + text + "]";
}

// A game has to be started to know the number. It runs apart, so that it leaves nothing behind in
// this process.
int LastLevel(int hospital)
{
    return LevelPlayer::Apart<int>(
        [=]
        {
            TestGame game;
            Services::Start();
            ConnectDB::LoadDataGame();
            return GameSetting::TotalLevelHos(hospital);
        });
}
}

Career::Fate Career::Try(int level, Games games, PlayManner player) const
{
    Fate fate;
    for (int seed = games.firstSeed; seed < games.firstSeed + games.count; ++seed)
    {
        // Each game gets a new Career with the same upgrades, so no game changes another. With
        // firstSeed 7 and count 3 the seeds are 7, 8 and 9.
        const LevelResult result = Career(player, bought).Play(level, seed, true);
        ++fate.played;
        fate.won += result.won;
        fate.coins += result.won ? result.coins : 0;
        fate.stuck |= !result.ended;
        fate.scores.push_back(result.score);
        if (result.lost == 0 && result.ended)
            fate.faultless.push_back(result.score);
        fate.seconds.push_back(static_cast<int>(result.seconds));
    }
    // The average over the games won: 100 and 140 coins give 120. Without a win it is 0 / 1 = 0.
    fate.coins /= std::max(fate.won, 1);
    std::ranges::sort(fate.scores);
    std::ranges::sort(fate.faultless);
    std::ranges::sort(fate.seconds);
    return fate;
}

void Career::PlayHospital(int hospital, Games games, bool lines)
{
    const int first = hospital == 1 ? 1 : LastLevel(hospital - 1) + 1, last = LastLevel(hospital);
    coins = hospital == 1 ? 0 : kPurse;
    const std::size_t players = std::size(kPlayers) - lines; // levels are fitted to those who shall win
    std::array<int, std::size(kPlayers)> won{};
    std::vector<int> lengths;
    for (int level = first; level <= last; ++level)
    {
        GoShopping(level);
        std::printf(lines ? "{\"level\": %d, \"ranks\": %zu" : "%3d  %2zu upgrades", level, bought.size());
        int earned = 0;
        std::array<std::future<Fate>, std::size(kPlayers)> fates;
        // The tries read `bought` at the same time, so nothing may be bought until all of them
        // have been collected below.
        for (std::size_t i = 0; i < players; ++i)
            fates[i] = std::async(std::launch::async, [=, this] { return Try(level, games, kPlayers[i].manner); });
        for (std::size_t i = 0; i < players; ++i)
        {
            const Fate fate = fates[i].get();
            won[i] += fate.won;
            const int length = fate.seconds[fate.seconds.size() / 2];
            if (i == 0)
                lengths.push_back(length);
            // The casual player's coins replace those of the attentive one: 150 and then 90 give
            // 90, but 150 and then 0 stay 150.
            if (i < 2 && fate.coins > 0) // casual players earn what counts, if they win at all
                earned = fate.coins;
            if (lines)
                std::printf(", \"%s\": {\"won\": %d, \"seconds\": %d, \"scores\": %s, \"faultless\": %s}",
                            kPlayers[i].name, fate.won, length, List(fate.scores).c_str(),
                            List(fate.faultless).c_str());
            else
                std::printf("   %s %d of %d in %d s%s", kPlayers[i].name, fate.won, fate.played, length,
                            fate.stuck ? " STUCK" : "");
        }
        std::puts(lines ? "}" : "");
        std::fflush(stdout);
        coins += earned;
    }
    std::ranges::sort(lengths);
    // A hundredth of all games, so that wins divided by it are percent: 10 games on each of 20
    // levels make 2, and 150 wins are 75 %.
    const double all = static_cast<double>(games.count) * (last - first + 1) / 100;
    if (!lines)
        std::printf("hospital %d: attentive %.0f%%, casual %.0f%%, slow %.0f%%, lazy %.0f%% won; median length %d s\n",
                    hospital, won[0] / all, won[1] / all, won[2] / all, won[3] / all, lengths[lengths.size() / 2]);
}
