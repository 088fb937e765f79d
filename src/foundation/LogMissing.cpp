/*
 * Puts the name in quotes and hands the sentence to Log::Once.
 */
#include "foundation/LogMissing.h"

#include "core/Log.h"

void LogMissing(std::string_view what)
{
    Log::Once(LogLevel::Error, "there is no \"" + std::string(what) + "\"");
}
