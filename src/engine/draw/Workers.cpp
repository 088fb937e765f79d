/*
 * Spreads the numbered parts of one job over a few lasting threads and the caller's own. Run
 * publishes the job under the mutex and raises `round` to wake them; then each takes the next free
 * number until none is left. It holds one job at a time, so Run must not be called from two
 * threads at once or from within a part.
 */
#include "draw/Workers.h"

#include <algorithm>

namespace
{
constexpr unsigned kMostThreads = 4; // more only wait for the memory
constexpr int kFewestParts = 12;     // below this, waking the others takes longer than the work
}

Workers::Workers()
{
    // Starts at 1 because the caller works too: eight cores give three threads here, and an
    // unknown number, reported as 0, gives none.
    for (unsigned i = 1; i < std::min(std::thread::hardware_concurrency(), kMostThreads); ++i)
        threads.emplace_back([this] { Wait(); });
}

Workers::~Workers()
{
    {
        const std::lock_guard lock(mutex);
        closing = true;
    }
    begun.notify_all();
    for (std::thread& thread : threads)
        thread.join();
}

void Workers::Run(int count, const std::function<void(int)>& newWork)
{
    if (threads.empty() || count < kFewestParts)
    {
        for (int i = 0; i < count; ++i)
            newWork(i);
        return;
    }
    {
        const std::lock_guard lock(mutex);
        work = &newWork;
        parts = count;
        next = 0;
        busy = static_cast<int>(threads.size());
        ++round;
    }
    begun.notify_all();
    TakeParts();
    std::unique_lock lock(mutex);
    // Waits for the threads, not just the parts: `work` points to the caller's function, which may
    // be gone after the return.
    ended.wait(lock, [this] { return busy == 0; });
}

void Workers::TakeParts()
{
    for (int part = next++; part < parts; part = next++)
        (*work)(part);
}

void Workers::Wait()
{
    unsigned seen = 0;
    while (true)
    {
        {
            std::unique_lock lock(mutex);
            // Comparing rounds keeps a thread from joining the same job twice, and lets it start
            // at once if the job came before it slept.
            begun.wait(lock, [&] { return closing || round != seen; });
            if (closing)
                return;
            seen = round;
        }
        TakeParts();
        const std::lock_guard lock(mutex);
        if (--busy == 0)
            ended.notify_one();
    }
}
