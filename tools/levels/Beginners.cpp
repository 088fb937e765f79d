/*
 * Finds out how many beginners get to a given level. FirstLevels::Play lets one player go on from
 * a fresh game and counts his losses per level; PlayBeginners runs several such games at a time,
 * one per seed, and prints them in the order of the seeds.
 */
#include "Beginners.h"

#include "Newcomer.h"
#include "core/Clocks.h"
#include "data/GameData.h"
#include "data/HeartController.h"
#include "levelflow/GameLoseController.h"

#include <cstdio>
#include <future>

FirstLevels FirstLevels::Play(int level, int seed, PlayManner manner)
{
    constexpr double kEnough = 6 * 3600; // seconds of play
    const auto play = [=]
    {
        TestGame game(static_cast<std::uint64_t>(seed));
        Newcomer player(game, {.plays = manner});
        player.Start();
        FirstLevels found;
        bool lost = false;
        // Refreshes the level before each act, so that a loss goes to the level it happened in.
        // The sixth loss of one level ends the game, as five are still allowed.
        while ((found.reached = GameData::OnGetLevel()) < level && Clocks::Real() < kEnough &&
               found.MostLosses() <= kMostLosses)
        {
            player.ActOnce();
            // The old value is swapped for the new one, so a loss counts once when the controller
            // appears, not at each act while it stays.
            if (!std::exchange(lost, static_cast<bool>(GameLoseController::Instance)) && lost)
                ++found.losses.at(static_cast<std::size_t>(found.reached) - 1);
            if (!HeartController::MayPlay()) // he comes back when he has one
                HeartController::AddHeart(1, false);
        }
        return found;
    };
    return LevelPlayer::Apart<FirstLevels>(play);
}

bool PlayBeginners(int count, int level, PlayManner manner)
{
    constexpr int kAtOnce = 4;
    int arrived = 0;
    // Ten players make batches that start at 1, 5 and 9, the last with two seeds.
    for (int first = 1; first <= count; first += kAtOnce)
    {
        std::vector<std::future<FirstLevels>> some;
        for (int seed = first; seed <= std::min(first + kAtOnce - 1, count); ++seed)
            some.push_back(std::async(std::launch::async, FirstLevels::Play, level, seed, manner));
        for (auto& one : some)
        {
            const FirstLevels found = one.get();
            arrived += found.reached >= level;
            std::printf("level %2d, lost:", found.reached);
            // Whoever arrived at level 5 gets the losses of levels 1 to 4; whoever stuck at 3 gets
            // three numbers, his last level included.
            for (int i = 0; i < std::min(found.reached, level - 1); ++i)
                std::printf(" %d", found.losses.at(static_cast<std::size_t>(i)));
            std::puts("");
        }
        std::fflush(stdout);
    }
    std::printf("%d of %d reached level %d\n", arrived, count, level);
    return arrived == count;
}
