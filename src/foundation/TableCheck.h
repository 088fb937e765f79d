#pragma once

#include <string>
#include <vector>

// What is wrong in the built-in tables: whatever the game can't read as it wants to, or wouldn't read at all.
std::vector<std::string> CheckTables();
