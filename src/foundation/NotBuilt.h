#pragma once

#include <string_view>

// Says once in the log that a feature is still missing, where the game would use it.
void NotBuilt(std::string_view what);
