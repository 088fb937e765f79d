#pragma once

#include <functional>
#include <map>
#include <string>
#include <variant>
#include <vector>

// The second analytics service. None is behind it: events go to whoever takes them, and what the player is like is
// kept here.
class MyFirebase
{
public:
    using Value = std::variant<int, double, std::string>;
    using Parameters = std::vector<std::pair<std::string, Value>>;
    using Sink = std::function<void(const std::string& event, const Parameters& parameters)>;

    static inline std::map<std::string, std::string> properties;

    static void Start();           // with the game: counts it, and takes the remote switch
    static void SendTo(Sink sink); // an empty one ends it
    static void TrackEvent(const std::string& event, const Parameters& parameters);
    static void SetUserProperty(const std::string& name, const std::string& value) { properties[name] = value; }
};
