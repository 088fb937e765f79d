/*
 * Puts a prefix before the name and logs it as information, not as an error.
 */
#include "foundation/NotBuilt.h"

#include "core/Log.h"

void NotBuilt(std::string_view what)
{
    Log::Once(LogLevel::Info, "not built yet: " + std::string(what));
}
