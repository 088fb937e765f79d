#include "app/StartLog.h"

#include "core/Log.h"

#include <chrono>
#include <fstream>
#include <sstream>
#include <unistd.h>

namespace
{
// Since the system started the process, so that loading the program counts as well.
double SinceStart()
{
    std::ifstream file("/proc/self/stat");
    std::string text((std::istreambuf_iterator<char>(file)), {});
    std::istringstream fields(text.substr(std::min(text.rfind(')') + 1, text.size())));
    std::string field;
    for (int i = 3; i <= 22; ++i)
        fields >> field;
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    const double started = field.empty() ? 0 : std::stod(field) / static_cast<double>(sysconf(_SC_CLK_TCK));
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) / 1e9 - started;
}
}

void StartLog::Done(std::string_view phase)
{
    const double now = SinceStart();
    char text[100];
    std::snprintf(text, sizeof text, "start: %4.0f ms, %4.0f ms for ", now * 1000, (now - last) * 1000);
    Log::Info(text + std::string(phase));
    last = now;
}
