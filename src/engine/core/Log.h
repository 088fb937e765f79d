#pragma once

#include <functional>
#include <string>
#include <string_view>

enum class LogLevel
{
    Info,
    Warning,
    Error
};

// The game's log: one line a message, to standard error and to whoever listens.
namespace Log
{
void Info(std::string_view text);
void Warning(std::string_view text);
void Error(std::string_view text);

// Says the same text only the first time.
void Once(LogLevel level, std::string_view text);

// Tests listen here; an empty function ends it.
void Listen(std::function<void(LogLevel, const std::string&)> listener);

// Messages below this level aren't printed, but still heard by the listener.
void PrintFrom(LogLevel level);
}
