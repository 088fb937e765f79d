#pragma once

#include <string>

// What the game server answers.
struct APIResultBase
{
    std::string status; // "0" when it did what was asked
    std::string data;   // JSON

    bool IsSucessRequest() const { return status == "0"; }
};
