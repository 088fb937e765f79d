#include "core/Clocks.h"

#include <algorithm>
#include <chrono>
#include <ctime>

namespace
{
constexpr double kLongestFrame = 0.1;

struct State
{
    bool byHand = false;
    double game = 0, real = 0, utc = 0;
    double frameReal = 0;
    float frameTime = 0;
    double lastFrame = 0;
    std::int64_t frame = 0, localOffset = 0;
} state;

// Goes on while the computer sleeps, which the standard's steady clock doesn't everywhere.
double Steady()
{
#ifdef CLOCK_BOOTTIME
    timespec now{};
    if (clock_gettime(CLOCK_BOOTTIME, &now) == 0)
        return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) / 1e9;
#endif
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

double SinceStart()
{
    static const double start = Steady();
    return Steady() - start;
}
}

double Clocks::Game()
{
    return state.game;
}

double Clocks::Real()
{
    return state.byHand ? state.real : SinceStart();
}

float Clocks::FrameTime()
{
    return state.frameTime;
}

double Clocks::FrameReal()
{
    return state.frameReal;
}

std::int64_t Clocks::Frame()
{
    return state.frame;
}

double Clocks::Utc()
{
    using namespace std::chrono;
    return state.byHand ? state.utc : duration<double>(system_clock::now().time_since_epoch()).count();
}

std::int64_t Clocks::LocalOffset()
{
    if (state.byHand)
        return state.localOffset;
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    return local.tm_gmtoff;
}

void Clocks::BeginFrame()
{
    const double now = Real();
    state.frameReal = now - state.lastFrame;
    state.frameTime = static_cast<float>(std::min(state.frameReal, kLongestFrame));
    state.lastFrame = now;
    state.game += state.frameTime;
    ++state.frame;
}

void Clocks::SetByHand(double utc, std::int64_t localOffset)
{
    state = {};
    state.byHand = true;
    state.utc = utc;
    state.localOffset = localOffset;
}

void Clocks::Step(double seconds)
{
    state.real += seconds;
    state.utc += seconds;
}

void Clocks::SetUtc(double utc)
{
    state.utc = utc;
}
