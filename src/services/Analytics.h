#pragma once

#include <functional>
#include <map>
#include <string>

// Where the game's reports go: nowhere, until somebody takes them.
class Analytics
{
public:
    using Parameters = std::map<std::string, std::string>;
    using Sink = std::function<void(const std::string& event, const Parameters& parameters)>;

    static void SendTo(Sink sink); // an empty one ends it
    static void Send(const std::string& event, const Parameters& parameters = {});
};
