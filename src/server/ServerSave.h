#pragma once

#include <string>

// A save as the game server sends it.
struct ServerSave
{
    std::string all_data = {}; // the save itself
    std::string answer = {};   // the data it came with, which tell of its device and time
};
