/*
 * Keeps the latest frame times in a ring and asks Linux for memory use.
 */
#include "app/FrameTimes.h"

#include <algorithm>
#include <fstream>
#include <sys/resource.h>
#include <unistd.h>

void FrameTimes::Add(double milliseconds)
{
    if (times.size() < most)
        times.push_back(milliseconds);
    else
        times[next] = milliseconds;
    // This moves on while the ring fills, too, so it is back at 0, the oldest time, once the ring
    // is full.
    next = (next + 1) % most;
}

double FrameTimes::Share(double part) const
{
    if (times.empty())
        return 0;
    std::vector<double> sorted = times;
    // Rounds down: of 10 times, 0.95 gives place 8, the second longest.
    const auto place = static_cast<std::size_t>(part * static_cast<double>(sorted.size() - 1));
    std::nth_element(sorted.begin(), sorted.begin() + static_cast<std::ptrdiff_t>(place), sorted.end());
    return sorted[place];
}

double PeakMemory()
{
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    // Linux counts this in kilobytes.
    return static_cast<double>(usage.ru_maxrss) / 1024;
}

double Memory()
{
    std::ifstream file("/proc/self/statm");
    double all = 0, resident = 0;
    file >> all >> resident;
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / (1024 * 1024);
}
