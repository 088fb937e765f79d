#include "life/Life.h"

#include "life/Session.h"

#include <cstdio>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

namespace
{
constexpr double kHour = 3600, kDay = 24 * kHour;

std::shared_ptr<LifeRecord> Shared()
{
    void* const memory = mmap(nullptr, sizeof(LifeRecord), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED)
        throw std::runtime_error("there is no memory for a life");
    return {new (memory) LifeRecord, [](LifeRecord* record) { munmap(record, sizeof *record); }};
}
}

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
    std::fflush(stdout);
    const int kills = record->kills;
    const pid_t child = fork();
    if (child == 0)
    {
        try
        {
            Session(plan, *record, Device()).Play();
        }
        catch (const std::exception& error)
        {
            record->Tell(error.what());
            record->isStuck = true;
        }
        std::fflush(stdout);
        _exit(0);
    }
    int status = 0;
    waitpid(child, &status, 0);
    if (!WIFSIGNALED(status) || record->kills != kills)
        return;
    record->Tell("the game ended with signal " + std::to_string(WTERMSIG(status)));
    record->isStuck = true;
}

std::filesystem::path Life::Device() const
{
    if (!plan.hasDevices)
        return save;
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
        record->day += kApart;
        record->clock = TestGame::kStart + (record->day - 1) * kDay;
        record->over = record->day > kYear;
        return;
    }
    if (plan.isBrief)
    {
        record->clock = TestGame::kStart + record->day++ * kDay;
        return;
    }
    const bool evening = sessions % 2 == 1;
    if (!evening)
        record->day += sessions / 2 == kWeekend ? 4 : sessions / 2 == kHoliday ? 9 : 1;
    record->clock = TestGame::kStart + (record->day - 1) * kDay + (evening ? 9 * kHour : 0);
}
