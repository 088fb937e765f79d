#pragma once

#include <string_view>

// Says once in the log, as an error, that the game has no such template or scene, where it would use one: what depends
// on it then counts as closed.
void LogMissing(std::string_view what);
