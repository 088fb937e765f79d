/*
 * Runs a life as a row of child processes that share one LifeRecord. Play starts a session, waits
 * for its end and moves the clock on when the player is tired; after a kill it starts the game
 * again at the recorded time. Saves lie in a folder of their own, which goes away if no fault was
 * told. For a game that stays open, the parent also answers its requests by starting another one
 * on a copy of the save.
 */
#include "life/Life.h"

#include "RealServer.h"
#include "life/Night.h"
#include "life/Session.h"
#include "net/NetworkLink.h"

#include <csignal>
#include <cstdio>
#include <sys/mman.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

namespace
{
constexpr double kHour = 3600, kDay = 24 * kHour;

std::shared_ptr<LifeRecord> Shared()
{
    // Shared and without a file: what a child writes is seen by the parent and stays when the
    // child is killed.
    void* const memory = mmap(nullptr, sizeof(LifeRecord), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED)
        throw std::runtime_error("there is no memory for a life");
    return {new (memory) LifeRecord, [](LifeRecord* record) { munmap(record, sizeof *record); }};
}
}

// The process and the seed keep lives that run side by side in separate folders. The seed is read
// from the member, as the parameter has been moved from by then.
Life::Life(Plan plan)
    : plan(std::move(plan)), save(std::filesystem::temp_directory_path() /
                                  ("life-" + std::to_string(getpid()) + "-" + std::to_string(this->plan.seed))),
      record(Shared())
{
    std::filesystem::remove_all(save);
    std::filesystem::create_directories(save);
    record->clock = TestGame::kStart;
}

bool Life::Play()
{
    while (!record->over && !record->isStuck)
    {
        PlaySession();
        if (plan.afterSession)
            plan.afterSession(*record);
        if (record->isTired)
            GoOnLater();
    }
    if (!record->HasFault())
        std::filesystem::remove_all(save);
    return !record->HasFault();
}

// The game keeps much of its state in statics, so each start of it needs a process of its own.
void Life::PlaySession()
{
    constexpr int kPatience = 60; // starts
    if (++record->starts > kPatience)
    {
        record->isStuck = true;
        record->Tell("level " + std::to_string(record->books.level) + " isn't won");
        return;
    }
    // Text still in the buffer would be copied by the fork and printed twice.
    std::fflush(stdout);
    // Lets a kill that the session counted itself be told from a crash: after a signal, an
    // unchanged count means a crash.
    const int kills = record->kills;
    const pid_t child = fork();
    if (child == 0)
    {
        prctl(PR_SET_PDEATHSIG, SIGKILL); // nobody would answer it
        try
        {
            // An exception can't reach the parent, so it becomes a fault in the shared record.
            Session(plan, *record, Device()).Play();
        }
        catch (const std::exception& error)
        {
            record->Tell(error.what());
            record->isStuck = true;
        }
        // _exit doesn't write out the buffers, and it skips the cleanup that belongs to the
        // parent.
        std::fflush(stdout);
        _exit(0);
    }
    int status = 0;
    // With WNOHANG, 0 means that the child still runs, and its request is looked for about every
    // millisecond. Without it the call waits for the end and the loop has no turns.
    while (waitpid(child, &status, plan.staysOpen ? WNOHANG : 0) == 0)
        if (usleep(1000); record->asks)
            StartAnother();
    if (!WIFSIGNALED(status) || record->kills != kills)
        return;
    record->Tell("the game ended with signal " + std::to_string(WTERMSIG(status)));
    record->isStuck = true;
}

// It looks round on a copy of the save, while the one that stays open waits.
void Life::StartAnother()
{
    const std::filesystem::path copy = Device().string() + "-started";
    std::filesystem::remove_all(copy);
    std::filesystem::copy(Device(), copy, std::filesystem::copy_options::recursive);
    record->shown = LevelPlayer::Apart<decltype(record->shown)>(
        [&]
        {
            TestGame game(static_cast<std::uint64_t>(plan.seed), copy, record->clock);
            NetworkLink::SetByHand(true);
            GoOnline();
            Newcomer player(game, plan.habits);
            player.Start();
            decltype(record->shown) shown{};
            // One character less than the room, so the zero at the end stays.
            Night::LookRound(game, player).copy(shown.data(), shown.size() - 1);
            return shown;
        });
    std::filesystem::remove_all(copy);
    // Has to be last: the game that waits reads the answer as soon as this is false.
    record->asks = false;
}

std::filesystem::path Life::Device() const
{
    if (!plan.hasDevices)
        return save;
    // The count goes up in GoOnLater, so a game started again after a kill stays on the same
    // device.
    auto device = save / (sessions % 2 == 0 ? "phone" : "tablet");
    std::filesystem::create_directories(device);
    return device;
}

// In the morning and in the evening; a long weekend and a week are without.
void Life::GoOnLater()
{
    constexpr int kWeekend = 10, kHoliday = 18;
    record->wins = 0;
    record->isTired = false;
    ++sessions;
    if (plan.isLive)
    {
        constexpr int kApart = 15, kYear = 365; // days
        // Days 1, 16, 31 and so on to 361; the next would be 376, and the life is over.
        record->day += kApart;
        record->clock = TestGame::kStart + (record->day - 1) * kDay;
        record->over = record->day > kYear;
        return;
    }
    if (plan.isBrief)
    {
        // Uses the day before it goes up: after day 1 the clock stands one day after the start,
        // and the day is 2.
        record->clock = TestGame::kStart + record->day++ * kDay;
        return;
    }
    const bool evening = sessions % 2 == 1;
    // Odd sessions are evenings, nine hours after the morning of the same day. Session 20 is the
    // tenth morning after the first and comes 4 days after the last one, session 36 comes 9 days
    // after.
    if (!evening)
        record->day += sessions / 2 == kWeekend ? 4 : sessions / 2 == kHoliday ? 9 : 1;
    record->clock = TestGame::kStart + (record->day - 1) * kDay + (evening ? 9 * kHour : 0);
}
