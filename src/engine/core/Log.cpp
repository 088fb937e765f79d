/*
 * Sends each message through Write, which prints it and hands it to the listener under one lock.
 * Lines of several threads therefore don't mix, and a slow listener holds up the others.
 */
#include "core/Log.h"

#include <cstdio>
#include <mutex>
#include <unordered_set>

namespace
{
std::function<void(LogLevel, const std::string&)> heard;
LogLevel printFrom = LogLevel::Info;
std::recursive_mutex guard; // workers log too, and a listener may log itself

void Write(LogLevel level, std::string_view text)
{
    const std::lock_guard lock(guard);
    // In the order of LogLevel, whose value is the index.
    static constexpr const char* names[] = {"info", "warning", "error"};
    const std::string line(text);
    if (level >= printFrom)
        std::fprintf(stderr, "%s: %s\n", names[static_cast<int>(level)], line.c_str());
    if (heard)
        heard(level, line);
}
}

void Log::Info(std::string_view text)
{
    Write(LogLevel::Info, text);
}

void Log::Warning(std::string_view text)
{
    Write(LogLevel::Warning, text);
}

void Log::Error(std::string_view text)
{
    Write(LogLevel::Error, text);
}

void Log::Once(LogLevel level, std::string_view text)
{
    // Held until the line is written; Write locks again, which the recursive mutex allows. Only
    // the text is compared, so the same one at another level stays silent.
    const std::lock_guard lock(guard);
    static std::unordered_set<std::string> said;
    if (said.emplace(text).second)
        Write(level, text);
}

void Log::Listen(std::function<void(LogLevel, const std::string&)> listener)
{
    const std::lock_guard lock(guard);
    heard = std::move(listener);
}

void Log::PrintFrom(LogLevel level)
{
    const std::lock_guard lock(guard);
    printFrom = level;
}
